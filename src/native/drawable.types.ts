/** The text with every sign replaced that this device's font lacks, and would draw as an empty box. */
export type Drawable = (text: string) => string;
