/** What there is to celebrate, by the words of the analytics. */
export const Moment = {
  HighScoringWord: 'high_scoring_word',
  LifetimeMove: 'lifetime_move',
  DailyMove: 'daily_move',
  Streak: 'streak',
} as const;
export type Moment = (typeof Moment)[keyof typeof Moment];

/** The greatest first. The number is a word's points, a count of moves, or days in a row with one opponent. */
const greatMoments: readonly (readonly [Moment, number])[] = [
  [Moment.LifetimeMove, 5000],
  [Moment.Streak, 100],
  [Moment.HighScoringWord, 100],
  [Moment.LifetimeMove, 1000],
  [Moment.Streak, 30],
  [Moment.LifetimeMove, 500],
  [Moment.DailyMove, 50],
  [Moment.Streak, 7],
  [Moment.LifetimeMove, 100],
  [Moment.DailyMove, 25],
  [Moment.HighScoringWord, 50],
];

/** The highest mark that a figure has reached; 0 for none. */
export const markReached = (moment: Moment, figure: number): number =>
  greatMoments.find(([kind, mark]) => kind === moment && figure >= mark)?.[1] ?? 0;

/** The greatest of the marks that were reached now. */
export const greatestOf = (reached: Readonly<Record<Moment, number>>): readonly [Moment, number] | undefined =>
  greatMoments.find(([kind, mark]) => reached[kind] === mark);
