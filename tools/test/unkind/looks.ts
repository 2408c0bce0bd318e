/** What stands on a screen, and what it lacks beside a sound one. */

export interface Look {
  /** Texts and pictures, without their numbers. */
  readonly contents: readonly string[];
  readonly isLoading: boolean;
  readonly route: string;
}
/** By the screen, the dialog or what the board was told. */
export type Looks = Readonly<Record<string, Look>>;

/** Parts that a text for players never has. */
const kOdd = /\bNaN\b|\bundefined\b|\bnull\b|Invalid Date|\[object|Infinity|1e\+?20|Error Occurred/;
/** What a screen may lack before much of it is gone. News come and go at home. */
const [kFew, kShare, kShareAtHome] = [3, 0.25, 0.12];
const isHome = (name: string): boolean => name === 'home' || name === 'GameList';

const withoutNumbers = (text: string): string => text.replaceAll(/\d+/g, '0').replaceAll(/\s+/g, ' ').trim();

/** What shows, in the order of the page: other tabs and covered screens stay drawn. */
export function contentsOf(root: Node): string[] {
  const found: string[] = [];
  const visit = (node: Node): void => {
    if (node instanceof Element && node.ariaHidden === 'true') return;
    const text = withoutNumbers(node.nodeType === Node.TEXT_NODE ? node.nodeValue! : '');
    if (text) found.push(text);
    if (node instanceof HTMLImageElement) found.push(`<${withoutNumbers(node.src.replace(/.*\//, ''))}>`);
    node.childNodes.forEach(visit);
  };
  visit(root);
  return found;
}

/** What is in the first list and not, or less often, in the second. */
export function lackingIn(before: readonly string[], now: readonly string[]): string[] {
  const left = new Map<string, number>();
  for (const each of now) left.set(each, (left.get(each) ?? 0) + 1);
  return before.filter(each => {
    const count = left.get(each) ?? 0;
    left.set(each, count - 1);
    return count <= 0;
  });
}

function faultsIn(name: string, now: Look, sound: readonly Look[]): string[] {
  const [first] = sound as [Look];
  // News may open a page of their own at home.
  if (now.route !== first.route && name !== 'home') return [`${name} leads to ${now.route}`];
  const odd = now.contents.filter(each => kOdd.test(each) && !first.contents.includes(each));
  const faults = odd.map(text => `${name} says ${text.slice(0, 60)}`);
  if (now.isLoading && !sound.some(({ isLoading }) => isLoading)) faults.push(`${name} loads for ever`);
  const steady = first.contents.filter(each => sound.every(({ contents }) => contents.includes(each)));
  const lost = lackingIn(steady, now.contents);
  if (lost.length >= Math.max(kFew, steady.length * (isHome(name) ? kShareAtHome : kShare)))
    faults.push(`${name} lacks much`);
  return faults;
}

/** What is wrong beside several starts with a sound server, which differ a little by themselves. */
export const faultsOf = (looks: Looks, sound: readonly Looks[]): string[] =>
  Object.keys(sound[0]!).flatMap(name => {
    const now = looks[name];
    const same = sound.flatMap(each => each[name] ?? []);
    return now && same.length === sound.length ? faultsIn(name, now, same) : [];
  });

export const lostFrom = (name: string, looks: Looks, sound: Looks): string =>
  lackingIn(sound[name]?.contents ?? [], looks[name]?.contents ?? [])
    .slice(0, 8)
    .join(' · ');
