/** A link to a PDF. The server fetches the file when somebody opens it. */
export interface PdfDoc {
  id: string;
  title: string;
  url: string;
  added_by?: string | null;
}

export interface PdfList {
  docs: PdfDoc[];
}

export type PdfLink = Pick<PdfDoc, 'title' | 'url'>;
