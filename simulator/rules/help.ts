import { rankedPlays, type Play } from './rankedPlays';
import type { Position, Seat } from './replay';
import type { WordList } from './words/WordList';

/** How the heat map is to look, as the script says it. Bounds and overlap are in percent, -1 stands for no rule. */
export type HeatRules = {
  readonly numberOfMovesToShow?: number;
  readonly numberOfUniqueLocationsToShow?: number;
  readonly uniqueOverlapThreshold?: number;
  readonly scoreLowerBound?: number;
  readonly scoreUpperBound?: number;
};

/** All that the power-ups can show a player for one move. */
export type Help = {
  /** Places for words, the best first. */
  readonly spots: readonly Play[];
  readonly plusSpots: readonly Play[];
  readonly word?: Play | undefined;
  readonly bestWord?: Play | undefined;
  readonly lowestScore: number;
};

const ruled = (value: number | undefined, otherwise: number) => (value !== undefined && value >= 0 ? value : otherwise);

export function helpFor(position: Position, seat: Seat, words: WordList, rules: HeatRules = {}): Help {
  const plays = rankedPlays(position, seat, words);
  const best = plays[0]?.points ?? 0;
  const [lower, upper] = [ruled(rules.scoreLowerBound, 0), ruled(rules.scoreUpperBound, 100)].map(
    share => (share / 100) * best,
  ) as [number, number];
  const fitting = plays.filter(({ points }) => points >= lower && points <= upper);
  const overlap = ruled(rules.uniqueOverlapThreshold, 50) / 100;
  const spots = apart(fitting.length > 0 ? fitting : plays, ruled(rules.numberOfUniqueLocationsToShow, 3), overlap);
  return {
    spots,
    plusSpots: apart(plays, ruled(rules.numberOfMovesToShow, 6), overlap),
    // Good enough to help, and still to be beaten.
    word: fitting[0] ?? plays[0],
    bestWord: plays[0],
    lowestScore: plays.at(-1)?.points ?? 0,
  };
}

/** The first plays that share less than so much of their squares with each other. */
function apart(plays: readonly Play[], count: number, overlap: number): Play[] {
  const chosen: Play[] = [];
  for (const play of plays) {
    if (chosen.length >= count) break;
    if (chosen.every(other => sharedBy(play, other) <= overlap)) chosen.push(play);
  }
  return chosen;
}

const sharedBy = ({ laid }: Play, { laid: others }: Play): number =>
  laid.filter(({ square }) => others.some(other => other.square === square)).length / laid.length;
