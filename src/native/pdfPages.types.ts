/** Draws a PDF's pages. An address is that of a local file, or of a document that was picked. */
export interface PdfPagesModule {
  /** Fails for a file that is no PDF it can read. */
  count(address: string): Promise<number>;
  /** Returns the address of an image of the page, which is counted from 0, drawn `width` pixels wide. */
  render(address: string, page: number, width: number): Promise<string>;
  /** Only on Android: what the app that keeps a picked document calls it, if it says so. */
  name?(address: string): Promise<string | null>;
  /** Only where they are held in memory: lets go of an image that `render` made, or of a PDF that was read. */
  release?(address: string): void;
}

/** An image's size in pixels. */
export type MeasureImage = (address: string) => Promise<{ width: number; height: number }>;
