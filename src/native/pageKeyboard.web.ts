/** From here on the page is zoomed in, and moves under the fingers. */
const ZOOMED = 1.1;
/** What a keyboard may be open for. The typing games' hidden field asks for none. */
const TYPED_IN = 'input:not([inputmode=none]), textarea, iframe';
/** A keyboard takes more of the window than the browser's own bars do. */
const LEAST_KEYBOARD = 120;
/** Only the keyboard of a phone held sideways leaves so little of a page that is typed in. */
const LEAST_PAGE = 240;
/** By then, a keyboard has gone from a field that was left. */
const GONE_MS = 500;

const isTyping = () => !!document.activeElement?.matches(TYPED_IN);

/** Marks the page while a keyboard shortens it, for the styles of public/index.html. */
function markShortened(): void {
  const page = document.documentElement;
  /** The page without a keyboard, as far as is known. */
  let whole = { width: page.clientWidth, height: page.clientHeight };

  function measure() {
    const { clientWidth: width, clientHeight: height } = page;
    const typing = isTyping();
    if (!typing || width !== whole.width || height > whole.height) whole = { width, height };
    const shortened = whole.height - height > LEAST_KEYBOARD || height <= LEAST_PAGE;
    page.toggleAttribute('data-keyboard', typing && shortened);
  }

  window.addEventListener('resize', measure);
  // A window that was shortened by something else, such as a second app, stays as it is when the field is left.
  document.addEventListener('focusout', () => setTimeout(measure, GONE_MS));
}

export function followKeyboard(): void {
  markShortened();
  // Safari lays its keyboard over the page, pushes the whole page up for it, and may leave it there. Since the page
  // itself never scrolls, nobody could bring its top back.
  const view = window.visualViewport;
  view?.addEventListener('resize', () => {
    if (view.scale < ZOOMED && !isTyping()) window.scrollTo(0, 0);
  });
}
