import { localised } from '../server/localised';

/** Addresses name the player's language; a browser that was opened by itself knows it. */
const language = (new URLSearchParams(location.search).get('lang') || navigator.language).slice(0, 2);

/** The player's language out of a text in all languages, as `localised` takes it. */
export function say(texts: string): string {
  const all = localised(texts);
  return all[language] ?? all['en']!;
}

/** The app's screen bears the title already. */
export const hasTitleAround = window.parent !== window;

/** Writes a page: the text of each element, by its selector. The first heading is the title, too. */
export function write(texts: Readonly<Record<string, string>>): void {
  document.documentElement.lang = language;
  for (const [selector, each] of Object.entries(texts)) document.querySelector(selector)!.textContent = say(each);
  document.title = document.querySelector('h1')!.textContent;
}
