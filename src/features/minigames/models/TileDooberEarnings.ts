/** What one word has earned for one event. */
export interface TileDooberEarnings {
  readonly minigameChallengeId: number;
  /** The kind of point. */
  readonly pointsId: string;
  /** By the tile's id. */
  readonly tileIdPoints: Readonly<Record<string, number>>;
  readonly pointsEarned: number;
  readonly pointsBefore: number;
  /** How many fill the meter. */
  readonly pointsMax: number;
  readonly resourceId: string;
  readonly resourcesBefore: number;
  /** 0 where the meter has not been filled. */
  readonly resourcesEarned: number;
}

/** By the kind of point. */
export type EarningsByPoint = Readonly<Record<string, TileDooberEarnings>>;
