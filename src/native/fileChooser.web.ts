interface Wanted {
  /** Such as "image/*". */
  accept: string;
  multiple?: boolean;
  /** A phone's browser opens its camera; a computer's takes no notice. */
  camera?: boolean;
}

/** A slow tablet takes so long to open the dialog. Until then, a child's next taps still reach the page. */
const OPENS_WITHIN_MS = 5_000;

/** Safari may have to fetch and convert the photos after its dialog has gone. */
const FILES_WITHIN_MS = 5 * 60_000;

/**
 * Safari before 16.4 and Chrome before 113 don't tell when a dialog is cancelled. But once somebody uses the page, it has
 * gone, and this calls `finish` when no files can be on their way any more.
 */
function onceGone(finish: () => void): void {
  const wait = () => setTimeout(finish, FILES_WITHIN_MS);
  const listen = () => {
    for (const type of ['pointerdown', 'keydown'])
      window.addEventListener(type, wait, { capture: true, once: true });
  };
  setTimeout(listen, OPENS_WITHIN_MS);
}

/** The browser's own dialog for choosing files. It gives none when it is cancelled. */
export function chooseFiles({ accept, multiple = false, camera = false }: Wanted): Promise<File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple, hidden: true });
  if (camera) input.setAttribute('capture', 'environment');
  // Safari sends no events to an input that is outside the page.
  document.body.append(input);

  return new Promise((resolve) => {
    function finish() {
      resolve([...(input.files ?? [])]);
      input.remove();
    }
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // All browsers with popovers tell.
    if (!('popover' in input)) onceGone(finish);
    input.click();
  });
}
