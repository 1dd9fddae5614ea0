interface Wanted {
  /** Such as "image/*". */
  accept: string;
  multiple?: boolean;
  /** A phone's browser opens its camera; a computer's takes no notice. */
  camera?: boolean;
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
    input.click();
  });
}
