// The servers know all of these by the same words.

/** Who may join a club, and how. */
export const InviteStatus = { Open: 'OPEN', Closed: 'CLOSED', Secret: 'SECRET' } as const;
export type InviteStatus = (typeof InviteStatus)[keyof typeof InviteStatus];

/** A member may have several. */
export const GuildRole = {
  Creator: 'CREATOR',
  Leader: 'LEADER',
  Member: 'MEMBER',
  Officer: 'OFFICER',
  Owner: 'OWNER',
} as const;
export type GuildRole = (typeof GuildRole)[keyof typeof GuildRole];

/** What a realtime message about a club's members tells. */
export const GuildAction = {
  Invitation: 'invitation',
  Join: 'join',
  Kick: 'kick',
  Leave: 'leave',
  Refusal: 'refusal',
  Request: 'request',
  Role: 'role',
} as const;
export type GuildAction = (typeof GuildAction)[keyof typeof GuildAction];

export const GuildResponseStatusCode = { Success: 'SUCCESS' } as const;

export const GuildsResultCode = {
  CreateSuccess: 'CREATE_SUCCESS',
  GuildNameInUse: 'GUILD_NAME_IN_USE',
  InvalidParameters: 'INVALID_PARAMETERS',
  RequestJoinClosedGuildCreated: 'REQUEST_JOIN_CLOSED_GUILD_CREATED',
  RequestJoinInviteAcceptSucceeded: 'REQUEST_JOIN_INVITE_ACCEPT_SUCCEEDED',
  RequestJoinOpenGuildCreated: 'REQUEST_JOIN_OPEN_GUILD_CREATED',
  UpdateSuccess: 'UPDATE_SUCCESS',
} as const;

export const GuildResponseError = {
  GUILD_IS_FULL: 'GUILD_IS_FULL',
  PLAYER_ALREADY_INVITED: 'PLAYER_ALREADY_INVITED',
  PLAYER_ALREADY_REQUESTED: 'PLAYER_ALREADY_REQUESTED',
  PLAYER_IN_COOLDOWN: 'PLAYER_IN_COOLDOWN',
  PLAYER_NOT_FOUND: 'PLAYER_NOT_FOUND',
} as const;
