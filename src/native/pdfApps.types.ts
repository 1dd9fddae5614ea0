export interface PickedPdf {
  uri: string;
  /** The file's name, with any folders that the picker gives. */
  name: string;
}

/** What other apps, or the browser, do with PDFs. */
export interface PdfApps {
  /** Null when the person cancels. The document stays where it is. */
  pick(): Promise<PickedPdf | null>;
  /** Hands the PDF to an app of the person's choice. */
  open(address: string, title: string): Promise<void>;
}
