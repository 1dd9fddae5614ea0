declare module '*.wav' {
  /** An asset number in the app, an address in the browser. */
  const source: string | number;
  export default source;
}
