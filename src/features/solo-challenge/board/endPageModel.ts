/** What the board's end page shows of a ladder's game. */

interface Offer {
  /** What the game costs. Nothing where the player pays in another way, and is asked first. */
  readonly tickets?: number | undefined;
}

interface NextBot extends Offer {
  readonly name: string;
  readonly pictureUrl: string;
  /** From 1 to 6, and in words. */
  readonly difficulty: number | undefined;
  readonly difficultyText: string | undefined;
  /** The bots up to the next box. */
  readonly beaten: number;
  readonly ofTier: number;
  readonly boxName: string | undefined;
}

export interface SoloChallengeEndPage {
  readonly gameId: number;
  readonly challengeId: number;
  /** What this game has brought, and the most that the goal gives. */
  readonly stars: number;
  readonly maxStars: number;
  /** To the next star; nothing where there is none. */
  readonly pointsMissing: number | undefined;
  /** Wins in a row, and how many bring more. */
  readonly streak: number;
  readonly maxStreak: number;
  /** The same bot once more. */
  readonly again: Offer | undefined;
  readonly next: NextBot | undefined;
}
