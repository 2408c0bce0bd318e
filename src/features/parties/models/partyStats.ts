import type { PartyRecord, PartyStats } from './PartyRecord';
import { PartyUtils } from './PartyUtils';
import { PartyMedal } from './partyWords';

/** Each medal with what it is won by. */
const medals: readonly (readonly [PartyMedal, keyof PartyStats])[] = [
  [PartyMedal.HighestTotalScore, 'points'],
  [PartyMedal.MostWordsPlayed, 'words'],
  [PartyMedal.TopScoringWord, 'top_score'],
];

/** What everybody in the player's team has done. */
function teamStatsOf(party: PartyRecord, userId: number): Readonly<Record<string, PartyStats>> | undefined {
  const teamId = PartyUtils.getPlayersTeamId(party, userId);
  return teamId === undefined ? undefined : party.results?.[teamId]?.members;
}

export const statsOf = (party: PartyRecord | null, userId: number): PartyStats | undefined =>
  party ? teamStatsOf(party, userId)?.[userId] : undefined;

/** Players who share a place share the medal. */
export function medalsOf(party: PartyRecord | null, userId: number): readonly PartyMedal[] {
  const team = party ? teamStatsOf(party, userId) : undefined;
  const own = team?.[userId];
  if (!team || !own) return [];
  const best = (what: keyof PartyStats) => Math.max(...Object.values(team).map(stats => stats[what]));
  return medals.flatMap(([medal, what]) => (own[what] > 0 && own[what] === best(what) ? medal : []));
}
