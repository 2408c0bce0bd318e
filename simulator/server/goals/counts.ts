import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import type { Bonus } from '../../rules/Layout';
import type { Move } from '../../rules/Move';
import { kRackSize } from '../../rules/replay';
import type { PersonalGoal } from './plannedGoals';

/** A word that a player has laid: the tiles that were new, in capitals, and the squares under them. */
export interface Play extends Pick<Move, 'points' | 'words'> {
  readonly did: 'play';
  readonly tiles: readonly string[];
  readonly squares: readonly (Bonus | undefined)[];
  /** Against a member of the player's club. */
  readonly isWithClubMate?: boolean;
}

/** What players do and goals count. */
export type Deed =
  | Play
  | { readonly did: 'win a game' | 'beat a bot' | 'begin a game' | 'begin a rematch' }
  | { readonly did: 'use a power-up'; readonly productId: string };

const countIf = (isCounted: boolean): number => (isCounted ? 1 : 0);
const lettersIn =
  (letters: string) =>
  ({ tiles }: Play): number =>
    tiles.filter(tile => letters.includes(tile)).length;
const wordsWith =
  (fits: (word: string, letters: string) => boolean) =>
  ({ words = [] }: Play, letters: string): number =>
    words.filter(word => fits(word.toUpperCase(), letters.toUpperCase())).length;
const longest = ({ words = [] }: Play): number => words[0]?.length ?? 0;

/** What one word brings. The subtype is a letter, a number or the name of a square. */
const plays: Partial<Record<ChallengeGoalType, (play: Play, subtype: string) => number>> = {
  [ChallengeGoalType.Points]: ({ points }) => points,
  [ChallengeGoalType.GreaterThanPoint]: ({ points }, least) => countIf(points >= Number(least)),
  [ChallengeGoalType.WordsPlayed]: () => 1,
  [ChallengeGoalType.ClubMatesMove]: ({ isWithClubMate = false }) => countIf(isWithClubMate),
  [ChallengeGoalType.WordLength]: (play, least) => countIf(longest(play) >= Number(least)),
  [ChallengeGoalType.MultipleWordsInTurn]: ({ words = [] }) => countIf(words.length > 1),
  [ChallengeGoalType.TwoLetter]: wordsWith(word => word.length === 2),
  [ChallengeGoalType.PlayWordsWithLetter]: wordsWith((word, letter) => word.includes(letter)),
  [ChallengeGoalType.PlayWordsStartingWithLetters]: wordsWith((word, letters) => word.startsWith(letters)),
  [ChallengeGoalType.PlayWordsEndingWithLetters]: wordsWith((word, letters) => word.endsWith(letters)),
  [ChallengeGoalType.Bingo]: ({ tiles }) => countIf(tiles.length === kRackSize),
  [ChallengeGoalType.JQXZ]: lettersIn('JQXZ'),
  [ChallengeGoalType.PlayVowels]: lettersIn('AEIOU'),
  [ChallengeGoalType.PlaySpecificLetters]: (play, letters) => lettersIn(letters)(play),
  [ChallengeGoalType.AnyBonusTile]: ({ squares }, name) =>
    squares.filter(square => (name ? square === name : square)).length,
};

const deeds: Partial<Record<ChallengeGoalType, readonly Deed['did'][]>> = {
  [ChallengeGoalType.GamesWon]: ['win a game'],
  [ChallengeGoalType.DefeatSoloSeriesBot]: ['beat a bot'],
  [ChallengeGoalType.NewGamesCreated]: ['begin a game', 'begin a rematch'],
  [ChallengeGoalType.RematchGamesCreated]: ['begin a rematch'],
};

/** One product, or several as JSON. */
const productsFor = ({ subtype, type }: PersonalGoal): readonly unknown[] =>
  type === ChallengeGoalType.UseMultipleConsumable ? (JSON.parse(String(subtype)) as unknown[]) : [subtype];
const isForPowerUps = ({ type }: PersonalGoal): boolean =>
  type === ChallengeGoalType.UseConsumable || type === ChallengeGoalType.UseMultipleConsumable;

/** The letters of the word that these tiles bring, from where the player stands: each in its turn. */
function spelled(word: string, done: number, { tiles }: Play): number {
  const left = [...tiles];
  let next = done;
  for (let place = left.indexOf(word[next]!); place >= 0; place = left.indexOf(word[next]!)) {
    left.splice(place, 1);
    next += 1;
  }
  return next - done;
}

/** By how much a deed brings a goal on of which so much is done. */
export function countFor(goal: PersonalGoal, done: number, deed: Deed): number {
  const subtype = String(goal.subtype ?? '');
  if (deed.did === 'use a power-up') return countIf(isForPowerUps(goal) && productsFor(goal).includes(deed.productId));
  if (deed.did !== 'play') return countIf(deeds[goal.type]?.includes(deed.did) ?? false);
  if (goal.type === ChallengeGoalType.PlayLettersFromWord) return spelled(subtype, done, deed);
  return plays[goal.type]?.(deed, subtype) ?? 0;
}
