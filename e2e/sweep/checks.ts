import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import type { Palette } from '@/foundation/ui/palette';

/** Says what is wrong with the page as it stands: a line for each finding. */
export type Check = (page: Page) => Promise<string[]>;

const LEAKED_VALUE = /\bundefined\b|\bNaN|\[object Object\]|\bInvalid Date|\[native code\]/;
const CLAIMS_EMPTY = /^\W*(No(?! internet)|Nothing|Nobody|None|Not today|Not set up)\b/;

const linesOf = async (page: Page) =>
  (await page.locator('body').innerText()).split('\n').filter((line) => line.trim());

/** Even the barest screen has a way on or out. */
export const blank: Check = async (page) =>
  (await page.locator('[role=button]:visible').count()) > 0 ? [] : ['is blank'];

export const stillLoading: Check = async (page) => {
  const spinner = page.getByRole('progressbar', { name: 'Loading' }).or(page.getByText('Loading…'));
  return (await spinner.filter({ visible: true }).count()) > 0 ? ['never finishes loading'] : [];
};

export const leakedValues: Check = async (page) => {
  const typedAndSpoken = await page.evaluate(() =>
    [...document.querySelectorAll('input, textarea, [aria-label]')].map(
      (element) => `${element.ariaLabel ?? ''} ${'value' in element ? String(element.value) : ''}`,
    ),
  );
  const lines = [...(await linesOf(page)), ...typedAndSpoken];
  return lines.filter((line) => LEAKED_VALUE.test(line)).map((line) => `shows “${line}”`);
};

export const saysNoError: Check = async (page) =>
  (await page.getByRole('alert').count()) > 0 ? [] : ['says nothing of the failure'];

/** Beside a load's error, "No kids yet" is a guess. */
export const emptyBesideError: Check = async (page) => {
  if ((await page.getByRole('alert').count()) === 0) return [];
  return (await linesOf(page)).filter((line) => CLAIMS_EMPTY.test(line)).map((line) => `claims “${line}”`);
};

/** The page's own scroller cuts off what sticks out, so each text and control is measured. */
export const overflow: Check = (page) =>
  page.evaluate(() => {
    const hasText = (element: Element) => [...element.childNodes].some((node) => node instanceof Text);
    const scrollsSideways = (element: Element | null): boolean =>
      !!element &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));

    return [...document.querySelectorAll('#root *')]
      .filter((element) => hasText(element) || element.matches('input, textarea, img, [tabindex]'))
      .filter((element) => {
        const { left, right, width } = element.getBoundingClientRect();
        return width > 0 && (left < -1 || right > innerWidth + 1);
      })
      .filter((element) => !element.closest('[aria-hidden=true]') && !scrollsSideways(element.parentElement))
      .slice(0, 1)
      .map((element) => `overflows sideways at “${(element.ariaLabel ?? element.textContent).slice(0, 40)}”`);
  });

/** Contrast is left out: the palette is a given. */
export const inaccessible: Check = async (page) => {
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .options({ resultTypes: ['violations'], preload: false, rules: { 'color-contrast': { enabled: false } } })
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(
      ({ id, nodes }) =>
        `breaks ${id} at ${nodes[0]?.html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`,
    );
};

const rgb = (hex: string) =>
  `rgb(${hex
    .match(/\w\w/g)
    ?.map((pair) => parseInt(pair, 16))
    .join(', ')})`;

const colorsOf = ({ cream, card, ink, muted, line }: Palette) => ({
  grounds: [cream, card].map(rgb),
  inks: [ink, muted].map(rgb),
  line: rgb(line),
});

/** Text counts only on the theme's own grounds: a note's paper keeps its ink day and night. */
export const leftOver =
  (old: Palette, current: Palette): Check =>
  (page) =>
    page.evaluate(
      ({ before, now }) => {
        function groundOf(element: Element): string {
          const { backgroundColor } = getComputedStyle(element);
          const clear = backgroundColor === 'rgba(0, 0, 0, 0)';
          return clear && element.parentElement ? groundOf(element.parentElement) : backgroundColor;
        }
        function isOld(element: Element): boolean {
          const { backgroundColor, borderBottomColor, color, stroke } = getComputedStyle(element);
          if (before.grounds.includes(backgroundColor)) return true;
          if ([backgroundColor, borderBottomColor, stroke].includes(before.line)) return true;
          return before.inks.includes(color) && now.grounds.includes(groundOf(element));
        }
        return [...document.querySelectorAll('#root *')]
          .filter((element) => element.checkVisibility() && isOld(element))
          .slice(0, 3)
          .map((element) => `keeps the old palette at “${element.textContent.slice(0, 40)}”`);
      },
      { before: colorsOf(old), now: colorsOf(current) },
    );
