/** What the app has said by itself since the last call. Each launch has modules of its own. */
export async function takeAnnouncements(): Promise<string[]> {
  const { announcements } = await import('@simulator/react-native/AccessibilityInfo');
  return announcements.splice(0);
}

const isHidden = (element: Element) => element.matches('[aria-hidden=true], [inert], [hidden]');
const hasOwnText = ({ childNodes }: Element) =>
  [...childNodes].some(node => node.nodeType === Node.TEXT_NODE && node.textContent!.trim());
/** One thing to a reader: nothing in it is reached by itself. */
const isOneThing = (element: Element) =>
  element.matches('[role]:not([role=presentation], [role=list], [role=tablist]), button, a, input, h1, [tabindex="0"]');

const textOf = (element: Element): string => {
  if (isHidden(element)) return '';
  const label = element.getAttribute('aria-label');
  if (label !== null) return label;
  if (hasOwnText(element)) return element.textContent;
  return [...element.children].map(textOf).filter(Boolean).join(', ');
};

const sayOne = (element: Element): string =>
  [
    textOf(element),
    element.getAttribute('aria-valuetext'),
    element instanceof HTMLInputElement && element.value,
    element.matches('[aria-selected=true]') && 'selected',
    element.matches('[aria-checked=true]') && 'checked',
    element.matches('[aria-disabled=true]') && 'disabled',
  ]
    .filter(Boolean)
    .join(', ');

/** What a reader of the screen says on its way from the top to the end, one entry for each thing that it stops at. */
export function readAloud(element: Element = document.body): string[] {
  if (isHidden(element)) return [];
  if (isOneThing(element) || hasOwnText(element)) return [sayOne(element)].filter(Boolean);
  return [...element.children].flatMap(readAloud);
}
