/** What a message is: its `meta.type`. Without one it is plain text. */
export enum MessageType {
  plaintext = 'plaintext',
  /** The text is the address of the sticker's picture. */
  gameboardSticker = 'gameboardSticker',

  // In the chats of clubs
  guildStartGameRequest = 'guildStartGameRequest',
  guildDailyPuzzleResult = 'guildDailyPuzzleResult',
  guildJoinRequest = 'guildJoinRequest',
  guildJoin = 'guildJoin',
  guildLeave = 'guildLeave',
  guildKick = 'guildKick',
  guildPromote = 'guildPromote',
  guildPromoteOfficer = 'guildPromoteOfficer',
  guildBoostPurchase = 'guildBoostPurchase',
  guildSharedGoalMilestoneCompleted = 'guildSharedGoalMilestoneCompleted',
}

const known: ReadonlySet<unknown> = new Set(Object.values(MessageType));

/** Newer versions of the app send more. */
export const isMessageType = (type: unknown): type is MessageType => known.has(type);
