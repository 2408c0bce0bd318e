/*
 * Turns clubs and members into the records that the app receives, and wraps results and refusals
 * in the envelope of the club servers. The records nest: fullRecord holds clubRecord, which holds
 * metaOf, which adds the shared goal to signOf. Ids are numbers inside the simulator and become
 * strings here.
 */
import { answer, refuse, type Answer } from '../service';
import type { Club, Member } from './clubWords';
import { goalRecord } from './sharedGoal';

/** What the club shows of itself. */
export const signOf = ({ boostEndsAt, lastEvaluationSummary, sign, tier }: Club) => ({
  guildProfile: { guildIcon: sign },
  guildLeaderboard: { tier, ...(lastEvaluationSummary && { lastEvaluationSummary }) },
  ...(boostEndsAt !== undefined && { guildTrophyBoost: { expiration: boostEndsAt } }),
});
/**
 * Not a mere read: goalRecord asks for the current goal, and if the last one is over, this starts
 * the next and pays what was left unclaimed. Use signOf where that must not happen.
 */
export const metaOf = (club: Club) => ({ ...signOf(club), guildSharedGoalData: goalRecord(club) });

export const clubRecord = (club: Club) => ({
  guildId: String(club.id),
  name: club.name,
  memberCount: club.members.size,
  attributes: { description: club.description, inviteStatus: club.kind },
  extendedAttributes: { countryCode: club.country },
  meta: metaOf(club),
});

/**
 * Only the id changes its type. Any field added to Member goes out to the app as well.
 */
export const memberRecord = ({ playerId, ...member }: Member) => ({ playerId: String(playerId), ...member });

export const fullRecord = (club: Club) => ({
  guild: clubRecord(club),
  members: { members: [...club.members.values()].map(memberRecord) },
});

export const done = (code: string, data?: unknown): Answer => answer({ status: 'SUCCESS', code, data });
export const found = (data: unknown): Answer => done('SUCCESS', data);

/** Why the club servers refuse something, with the status of each answer. */
const refusals = {
  GUILD_IS_FULL: 409,
  GUILD_LOCKED: 423,
  GUILD_NAME_IN_USE: 409,
  GUILD_NEEDS_LEADER: 409,
  GUILD_NOT_FOUND: 404,
  INVALID_PARAMETERS: 400,
  NOT_ALLOWED: 403,
  PLAYER_ALREADY_INVITED: 417,
  PLAYER_ALREADY_MEMBER: 409,
  PLAYER_ALREADY_REQUESTED: 409,
  PLAYER_HAS_REACHED_LIMIT: 429,
  PLAYER_IN_ANOTHER_GUILD: 409,
  PLAYER_IN_COOLDOWN: 403,
  PLAYER_NOT_FOUND: 404,
  PLAYER_WAS_NOT_INVITED: 404,
  PLAYER_WAS_NOT_REQUESTED: 404,
} as const;

/**
 * The code picks the HTTP status, so GUILD_LOCKED answers with 423. A new code needs its row in
 * the table before it compiles.
 */
export const refusal = (code: keyof typeof refusals, message: string): Answer =>
  refuse(refusals[code], { status: 'ERROR', code, message });
