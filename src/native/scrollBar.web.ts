import type { ScrollBarWidth } from './scrollBar.types';

let width: number | undefined;

export const scrollBarWidth: ScrollBarWidth = () => (width ??= measured());

/** Phones and many Macs lay the bar over the page, where it takes nothing. */
function measured(): number {
  const box = document.createElement('div');
  box.style.cssText = 'position: absolute; visibility: hidden; width: 100px; overflow-y: scroll';
  document.body.append(box);
  const taken = box.offsetWidth - box.clientWidth;
  box.remove();
  return taken;
}
