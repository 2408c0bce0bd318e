/** Who may join a club, and how. */
export type Kind = 'OPEN' | 'CLOSED' | 'SECRET';
export const kinds: readonly unknown[] = ['OPEN', 'CLOSED', 'SECRET'];

export type Role = 'CREATOR' | 'LEADER' | 'MEMBER' | 'OFFICER';

/** Account ids. Times are in seconds, as the app is told. */
export interface Member {
  readonly playerId: number;
  readonly joinDate: number;
  roles: readonly Role[];
  /** It rises with each change. */
  version: number;
}

/** How a week of the league has ended for a club. */
export type WeekSummary = 'Promoted' | 'Demoted' | 'InactiveDemoted' | 'Unchanged';

/** A request or an invitation. */
export interface Pending {
  readonly playerId: number;
  readonly createdTimestamp: number;
  readonly inviterId?: number;
}

export interface Club {
  readonly id: number;
  readonly name: string;
  description: string;
  kind: Kind;
  country: string;
  sign: string;
  /** The club's league, and how it came there. Members change it when they begin a new week. */
  tier: string;
  lastEvaluationSummary?: WeekSummary;
  /** In seconds: until then trophies count double. */
  boostEndsAt?: number;
  readonly members: Map<number, Member>;
  readonly requests: Map<number, Pending>;
  readonly invitations: Map<number, Pending>;
  /** Who was refused or removed, and when. */
  readonly turnedAway: Map<number, number>;
  isLocked: boolean;
  readonly refusesAll: boolean;
}
