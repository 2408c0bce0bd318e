import { pageRules } from './pageRules';

/** How finely the size is searched: 1 / 64 of the full size is below a third of a point for every title. */
const kSteps = 6;

/** React owns the inline styles, so the fitted sizes travel in variables that a rule of our own puts above them. */
const addRules = pageRules(`
[data-fitted] { font-size: var(--fitted-size) !important; line-height: var(--fitted-line) !important; }
[data-fitted][data-in-row] { width: var(--full-width); }
[data-fitting] {
  -webkit-line-clamp: none !important; display: block !important; overflow-wrap: normal !important;
  min-height: 0 !important;
}
[data-measuring] { flex: none !important; width: min-content !important; max-width: none !important; }`);

type Part = { readonly element: HTMLElement; readonly size: number; readonly line: number };

/** The text and the texts nested in it, with the sizes their styles ask for. */
const partsOf = (text: HTMLElement): Part[] =>
  [text, ...text.querySelectorAll<HTMLElement>('*')].map(element => {
    element.removeAttribute('data-fitted');
    const { fontSize, lineHeight } = getComputedStyle(element);
    const size = Number.parseFloat(fontSize);
    return { element, size, line: Number.parseFloat(lineHeight) || size * 1.2 };
  });

const applyScale = (parts: readonly Part[], scale: number) => {
  for (const { element, size, line } of parts) {
    element.style.setProperty('--fitted-size', `${size * scale}px`);
    element.style.setProperty('--fitted-line', `${line * scale}px`);
    element.toggleAttribute('data-fitted', scale < 1);
  }
};

/** Browsers lay texts out in steps of this many points. */
const kLayoutUnit = 1 / 64;

const layoutWidth = (text: HTMLElement) => Number.parseFloat(getComputedStyle(text).width);

/** What pops in from nothing has no size on the page yet, but it is laid out already: as wide as its longest part. */
function isLaidOutWideEnough(text: HTMLElement): boolean {
  const room = layoutWidth(text);
  addRules();
  text.toggleAttribute('data-measuring', true);
  const content = layoutWidth(text);
  text.toggleAttribute('data-measuring', false);
  return content <= room + kLayoutUnit;
}

/** Widths in whole numbers hide the fraction that ends a text in an ellipsis. */
const isWideEnough = (text: HTMLElement): boolean => {
  if (text.scrollWidth !== text.clientWidth || !text.clientWidth) return text.scrollWidth <= text.clientWidth;
  const drawn = text.getBoundingClientRect().width;
  if (drawn === 0) return isLaidOutWideEnough(text);
  const content = document.createRange();
  content.selectNodeContents(text);
  const { paddingLeft, paddingRight, width } = getComputedStyle(text);
  const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
  // What moves may be drawn larger or smaller than it is laid out. A text within a text has no width of its own.
  const scale = drawn / (Number.parseFloat(width) || text.offsetWidth);
  return content.getBoundingClientRect().width <= drawn + (kLayoutUnit - padding) * scale;
};

/** Then no word is broken, however many lines the text may take. Heights in whole numbers can be a little below two lines. */
const standsInOneLine = (text: HTMLElement): boolean =>
  text.clientHeight < 1.5 * Number.parseFloat(getComputedStyle(text).lineHeight);

/**
 * As on devices, a text in a row asks for the width that it has at its full size. What it took after shrinking would
 * leave the room to its neighbours, and make it shrink once more.
 */
const keepFullWidth = (text: HTMLElement) => {
  text.style.setProperty('--full-width', `${text.scrollWidth}px`);
  text.toggleAttribute('data-in-row', getComputedStyle(text.parentElement!).flexDirection === 'row');
};

/** Finds the largest scale at which the text fits into its lines without breaking a word, and applies it. */
export function fitText(text: HTMLElement, lines: number | undefined, minimumScale: number): void {
  const isOneLine = lines === 1;
  // Most texts fit as they are. That is found out without a change to the page, which would lay it out once for each.
  if (!text.hasAttribute('data-fitted') && (isOneLine || standsInOneLine(text)) && isWideEnough(text)) return;
  addRules();
  const parts = partsOf(text);
  const fits = (scale: number) => {
    applyScale(parts, scale);
    const height = lines ? lines * parts[0]!.line * scale : text.clientHeight;
    return isWideEnough(text) && (isOneLine || text.scrollHeight <= height + 1);
  };
  text.toggleAttribute('data-fitting', true);
  if (!fits(1)) {
    if (isOneLine) keepFullWidth(text);
    let [low, high] = [minimumScale, 1];
    for (let step = 0; step < kSteps; step++) {
      const middle = (low + high) / 2;
      if (fits(middle)) low = middle;
      else high = middle;
    }
    applyScale(parts, low);
  }
  text.toggleAttribute('data-fitting', false);
}
