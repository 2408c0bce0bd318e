/** How far a player's stars have been celebrated: in one club, and one series of ladders. */
export interface MasteryPlace {
  readonly guildId: string;
  readonly seriesId: number;
  /** The first threshold that has not been. -1 after the last. */
  readonly index: number;
}

/** Whichever is further. */
export function furtherPlace(own: MasteryPlace | null, other: MasteryPlace): MasteryPlace {
  if (own?.guildId !== other.guildId) return own ?? other;
  if (own.seriesId !== other.seriesId) return own.seriesId > other.seriesId ? own : other;
  return own.index < 0 || (other.index >= 0 && other.index <= own.index) ? own : other;
}
