import { kSecondInMillis } from '@/core/time/TimeConstants';
import { tabs, type Visit } from './visit';

type Texts = readonly string[];

export interface Verdict {
  readonly faults: Texts;
  /** Other things than in sound visits, which may be true. */
  readonly differences: Texts;
}

const without = (texts: Texts, others: Texts): Texts => [...new Set(texts)].filter(text => !others.includes(text));
/** What each of them has. */
const common = (lists: readonly Texts[]): Texts => lists[0]!.filter(text => lists.every(list => list.includes(text)));

/** What nobody may hear who has it all the same. Whoever has not hears it in sound visits, too. */
const kDenial =
  /\b(soon|nothing|nobody|none|no longer|resting between|not (there|here|found|available)|isn’t|aren’t|find (one|a club)|start one|join a club|is over|missed|new season|ready for more)\b|\bno\b.*\b(yet|here|now)\b/i;
/** What is to come is not denied. */
const isDenial = (text: string): boolean => kDenial.test(text) && !/\btry again\b/i.test(text);
/** They count what has just come, or was not looked at yet, which is no loss later. */
const kPassing = /newlyReceived|NewChallenges|Ledger|InProgress$|Badged/;

/** Which film brings how much only the server knows, and also who may see one. */
const kLater = 'Coins for a video';

/** Compares a disturbed visit with sound ones. These differ a little, too: what they share is looked for. */
export function judge(now: Visit, sound: readonly Visit[], isKnown: boolean): Verdict {
  if (!now.isSignedIn) return { faults: ['nobody is signed in'], differences: [] };
  const faults: string[] = [];
  const differences: string[] = [];
  const note = (to: string[], what: string, texts: Texts): void => {
    if (texts.length > 0) to.push(`${what} ${texts.join(' · ')}`);
  };
  for (const tab of tabs) {
    const all = sound.map(({ screens }) => screens[tab]!);
    const lost = without(common(all), now.screens[tab]!).filter(text => text !== 'NEW');
    const added = without(now.screens[tab]!, all.flat());
    // Other players may be suggested, and one piece of news may stand where another one stood.
    note(lost.length > added.length ? faults : differences, `${tab} lacks`, lost);
    note(differences, `${tab} adds`, added);
  }
  // Nobody waits for what the device has kept.
  if (isKnown)
    note(faults, 'home lacks at first', without(common(sound.map(({ early }) => early)), [...now.early, kLater]));
  note(faults, 'less in', smallerLists(now, sound));
  const news = newTexts(now, sound);
  const tell = (isUntrue: boolean) =>
    news
      .filter(([text]) => isDenial(text) === isUntrue)
      .map(([text, time]) => `“${text}” (${Math.round(time / kSecondInMillis)} s)`);
  note(faults, 'untrue:', tell(true));
  note(differences, 'says', tell(false));
  return { faults, differences };
}

function smallerLists({ sizes }: Visit, sound: readonly Visit[]): Texts {
  return Object.keys(sound[0]!.sizes).flatMap(list => {
    const least = Math.min(...sound.map(each => each.sizes[list] ?? 0));
    const size = sizes[list] ?? 0;
    return size < least && !kPassing.test(list) ? `${list} (${size} of ${least})` : [];
  });
}

function newTexts({ said }: Visit, sound: readonly Visit[]): readonly (readonly [string, number])[] {
  const known = new Set(sound.flatMap(each => [...each.said.keys()]));
  return [...said].filter(([text]) => !known.has(text));
}
