import { chooseFiles } from './fileChooser.web';
import type { PdfApps } from './pdfApps.types';

const PDF = 'application/pdf';

/** Makes object URLs of which only the newest lives. */
function oneAtATime() {
  let latest: string | undefined;
  return (content: Blob) => {
    if (latest) URL.revokeObjectURL(latest);
    // Whatever the file claims to be, a tab takes it for a PDF and never for a page of ours.
    return (latest = URL.createObjectURL(new Blob([content], { type: PDF })));
  };
}

const holdPicked = oneAtATime();
const holdOpened = oneAtATime();

export const pdfApps: PdfApps = {
  async pick() {
    const [file] = await chooseFiles({ accept: `${PDF},.pdf` });
    return file ? { uri: holdPicked(file), name: file.name } : null;
  },

  async open(address) {
    const content = await (await fetch(address)).blob();
    window.open(holdOpened(content), '_blank', 'noopener');
  },
};
