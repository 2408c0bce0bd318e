/** Where a match stands, in the server's words. */
export const PartyState = {
  SearchingForPlayers: 'searching',
  InProgress: 'in_progress',
  Complete: 'complete',
  Cancelled: 'cancelled',
} as const;
export type PartyState = (typeof PartyState)[keyof typeof PartyState];

/** What the server is told, and tells, of matches that belong to an event. */
export const PartyCreateType = { QuickPlayEvent: 'QuickPlayEvent' } as const;
export type PartyCreateType = (typeof PartyCreateType)[keyof typeof PartyCreateType];

/** What a player was the best of the team at. */
export const PartyMedal = {
  HighestTotalScore: 'total_points',
  MostWordsPlayed: 'total_words',
  TopScoringWord: 'top_scoring_word',
} as const;
export type PartyMedal = (typeof PartyMedal)[keyof typeof PartyMedal];

/** What the server publishes to the members of a match. */
export const PartyMessageType = {
  PartyFinish: 'party_finish',
  PartyJoin: 'party_join',
  PartyLeave: 'party_leave',
  PartyMove: 'party_move',
  PartyStart: 'party_start',
  PartyTimeout: 'party_timeout',
} as const;
export type PartyMessageType = (typeof PartyMessageType)[keyof typeof PartyMessageType];

/** The ways into a match. Only this app knows them. */
export enum PartyType {
  /** Team against team. */
  LightningRound,
  FlashEventDuel,
  QuickPlayEventDuel,
}

/** What the native screen calls the kinds of match. */
export const PartyGameboardCreateType = {
  LightningRound: 'LightningRound',
  QuickPlayDuel: 'QuickPlayDuel',
  FlashEventDuel: 'FlashEventDuel',
} as const;
export type PartyGameboardCreateType = keyof typeof PartyGameboardCreateType;

export const kDuelTeamSize = 1;
export const kLightningRoundTeamSize = 4;
