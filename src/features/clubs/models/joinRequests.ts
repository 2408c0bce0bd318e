/** What has become of a wish to join a club. */
export const JoinRequestType = {
  /** The club has yet to answer. */
  Request: 'request',
  Join: 'join',
  /** Withdrawn or refused. */
  CancelledRequest: 'cancelled_request',
} as const;
export type JoinRequestType = (typeof JoinRequestType)[keyof typeof JoinRequestType];

export interface JoinRequestRecord {
  readonly guildId: string;
  readonly type: JoinRequestType;
  /** In milliseconds of the server's time. */
  readonly creationTime: number;
}

/** Why a club cannot be asked for now. */
export const JoinCooldownType = {
  Rejected: 'rejected',
  Ejected: 'ejected',
  RequestLimit: 'request_limit',
  JoinLimit: 'join_limit',
} as const;
export type JoinCooldownType = (typeof JoinCooldownType)[keyof typeof JoinCooldownType];
