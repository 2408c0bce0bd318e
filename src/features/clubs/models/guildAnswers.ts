import { GuildResponseStatusCode, type GuildAction } from './guildNames';

export interface IGuildMetaProfile {
  /** The id of the club's sign. */
  readonly guildIcon?: string;
}

export interface IGuildMetaLeaderboard {
  /** Such as "guilds-gold-3". */
  readonly tier?: string;
  readonly [field: string]: unknown;
}

export interface IGuildMetaTrophyBoost {
  /** In seconds of the server's time. */
  readonly expiration?: number;
}

/** How far the club is with its common goal. Times are in seconds. */
export interface IGuildSharedGoalData {
  readonly currentProgress?: number;
  readonly milestonesCompletedAt?: readonly number[];
  readonly userProgress?: Readonly<Record<string, number>>;
  readonly startDate?: number;
  readonly endDate?: number;
  readonly [field: string]: unknown;
}

/** What a club has beyond its name and its members. */
export interface IGuildMetaData {
  readonly guildProfile?: IGuildMetaProfile | null;
  readonly guildLeaderboard?: IGuildMetaLeaderboard | null;
  readonly guildTrophyBoost?: IGuildMetaTrophyBoost | null;
  readonly guildSharedGoalData?: IGuildSharedGoalData | null;
}

export interface GuildMemberRecord {
  /** An account id. */
  readonly playerId: string | number;
  readonly version?: number;
  /** In seconds. */
  readonly joinDate?: number;
  readonly roles?: readonly string[];
}

export interface GuildRecord {
  readonly guildId?: string | number;
  readonly attributes?: object | null;
  readonly extendedAttributes?: object | null;
  readonly meta?: IGuildMetaData | null;
  readonly [field: string]: unknown;
}

export interface GuildMembersRecord {
  readonly members?: readonly GuildMemberRecord[] | null;
}

/** A whole club. */
export interface FullGuildRecord {
  readonly guild?: GuildRecord | null;
  readonly members?: GuildMembersRecord | null;
}

/** A request or an invitation, as the server lists them. */
export interface PendingEntry {
  readonly guildId?: string | number;
  readonly playerId?: string | number;
  /** In seconds. */
  readonly createdTimestamp?: number;
  readonly inviterId?: string | number;
}

/** A realtime message about the members of a club. */
export interface GuildMessage {
  readonly action?: GuildAction;
  readonly guildId?: string | number;
  readonly memberData?: GuildMemberRecord;
}

/** What the club servers answer, also where they refuse. */
export interface GuildAnswer<Data = unknown> {
  readonly status?: string;
  readonly code?: string;
  readonly message?: string;
  readonly data?: Data | null;
  /** Only of a failed request. */
  readonly httpStatus?: number;
}

/** An answer that says nothing of it is no refusal. */
export const isSuccess = ({ httpStatus, status }: GuildAnswer): boolean =>
  status == null ? httpStatus === undefined : status === GuildResponseStatusCode.Success;

/** The server has failed: it may have done what it was asked for all the same. */
export const isUnsure = ({ httpStatus = 0 }: GuildAnswer): boolean => httpStatus >= 500;

/** A club server's no. Screens read its `code` and `message`. */
export class GuildRefusal extends Error {
  override readonly name = 'GuildRefusal';
  readonly code: string | undefined;
  readonly httpStatus: number | undefined;

  constructor({ code, httpStatus, message }: GuildAnswer) {
    super(message ?? code ?? 'The club server has refused');
    this.code = code;
    this.httpStatus = httpStatus;
  }
}

/** The answer to a request that has to succeed. Nothing where the player has signed out meanwhile. */
export function expectSuccess<Data>(answer: GuildAnswer<Data> | undefined): GuildAnswer<Data> | undefined {
  if (answer && !isSuccess(answer)) throw new GuildRefusal(answer);
  return answer;
}
