declare module '*.wasm' {
  /** Where our own site serves it. */
  const address: string;
  export default address;
}
