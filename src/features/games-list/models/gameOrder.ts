import type { GameSectionType } from './GameListSectionType';
import type { PlacedGame } from './placeGame';

/** Below 0 when the first game stands above the second. */
type Comparator = (a: PlacedGame, b: PlacedGame) => number;

const compareSoloSeriesLast: Comparator = (a, b) => Number(a.isSoloSeries) - Number(b.isSoloSeries);
const compareHasChat: Comparator = (a, b) => Number(b.hasChat) - Number(a.hasChat);
const compareMoveExpirationTime: Comparator = (a, b) => a.expiration - b.expiration;
const compareLastGameActionTime: Comparator = (a, b) => b.lastAction - a.lastAction;
const resultsComparator: Comparator = (a, b) => a.resultRank - b.resultRank;

/** The first that tells two games apart decides; equal ones keep the game store's order. */
export const gameOrder: Readonly<Record<GameSectionType, Comparator>> = {
  YourTurn: (a, b) => compareSoloSeriesLast(a, b) || compareHasChat(a, b) || compareMoveExpirationTime(a, b),
  TheirTurn: (a, b) => compareSoloSeriesLast(a, b) || compareHasChat(a, b) || compareLastGameActionTime(a, b),
  Results: resultsComparator,
  CompletedGames: (a, b) => compareHasChat(a, b) || compareLastGameActionTime(a, b),
};
