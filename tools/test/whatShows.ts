/** What a player sees and can press. Covered screens and other tabs stay drawn, and are hidden from readers. */
export interface Seen {
  readonly texts: readonly string[];
  readonly buttons: readonly Element[];
  readonly isLoading: boolean;
  /** Home's, which lead on from any of them. */
  readonly hasTabs: boolean;
}

const kPressed = ['button', 'switch', 'checkbox', 'radio', 'link'];

const inOneLine = (text: string | null): string => (text ?? '').replaceAll(/\s+/g, ' ').trim();
export const isHidden = (element: Element): boolean =>
  element.ariaHidden === 'true' || (element as HTMLElement).style?.display === 'none' || element.hasAttribute('inert');
/** One with a value says how far something is. */
const isSpinner = (element: Element): boolean =>
  element.getAttribute('role') === 'progressbar' && !element.hasAttribute('aria-valuenow');
const isHomeBar = (element: Element): boolean =>
  element.getAttribute('role') === 'tablist' &&
  (element.textContent.includes('Games') || element.querySelector('[aria-label=Games]') !== null);

export const nameOf = (button: Element): string =>
  inOneLine(button.getAttribute('aria-label') ?? button.textContent).slice(0, 60);

/** In the order of the page. */
function shownIn(node: Node): Node[] {
  if (node instanceof Element && isHidden(node)) return [];
  return [node, ...[...node.childNodes].flatMap(shownIn)];
}

export function whatShows(): Seen {
  const shown = shownIn(document.body);
  const elements = shown.filter(node => node instanceof Element);
  const texts = shown.map(node => {
    if (node instanceof HTMLInputElement || node instanceof HTMLTextAreaElement) return `[input ${node.placeholder}]`;
    return node.nodeType === Node.TEXT_NODE ? inOneLine(node.nodeValue) : '';
  });
  return {
    texts: texts.filter(Boolean),
    buttons: elements.filter(element => kPressed.includes(element.getAttribute('role') ?? '')),
    isLoading: elements.some(isSpinner),
    hasTabs: elements.some(isHomeBar),
  };
}

const waysOn =
  /^(Back|Close|OK|Cancel|Done|Got it|Not now|No|No, thanks|Later|Home|Settings|Back home|Continue|To the games|See my games|Let’s (go|play))$/i;

export const leadsOn = ({ buttons, hasTabs }: Seen): boolean =>
  hasTabs || buttons.some(button => waysOn.test(nameOf(button)));

export const isEmpty = ({ buttons, texts }: Seen): boolean =>
  texts.length + buttons.filter(button => !waysOn.test(nameOf(button))).length <= 2;
