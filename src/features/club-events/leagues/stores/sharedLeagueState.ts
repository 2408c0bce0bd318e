import type { SeenScore } from './SeenTrophies';

/** What the leagues keep on every device. */
export interface SharedLeagueState {
  readonly lastSessionRecordedTimestamp?: number | null;
  readonly currentMemberLastSeenGuildLeaderboardScore?: number;
  /** The club and the week for which the score counts. */
  readonly lastSeenScoreGuildId?: string;
  readonly lastSeenScoreWeek?: number;
}

export const buildSharedState = (session: number | null, seen: SeenScore | null): SharedLeagueState => ({
  lastSessionRecordedTimestamp: session,
  ...(seen && {
    currentMemberLastSeenGuildLeaderboardScore: seen.score,
    lastSeenScoreGuildId: seen.guildId,
    lastSeenScoreWeek: seen.week,
  }),
});

/** Older devices keep a score alone, which may be that of any club. */
export function seenScoreIn(part: SharedLeagueState): SeenScore | undefined {
  const { currentMemberLastSeenGuildLeaderboardScore: score, lastSeenScoreGuildId: guildId } = part;
  const { lastSeenScoreWeek: week } = part;
  return score !== undefined && guildId && week ? { guildId, week, score } : undefined;
}
