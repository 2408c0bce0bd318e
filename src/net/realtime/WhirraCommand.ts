/** The first word of a line. */
export const WhirraCommand = {
  friendlist: 'friendlist',
  ichat: 'ichat',
  igrp: 'igrp',
  ipub: 'ipub',
  isys: 'isys',
  ochat: 'ochat',
  ogrp: 'ogrp',
  ping: 'ping',
  pong: 'pong',
  pres: 'pres',
  session: 'session',
} as const;

/** What the server publishes to a player, by its name on the wire. */
export const WhirraCommandiPubType = {
  conversation: 'conversation',
  guilds: 'guilds',
  guildsMetaUpdate: 'hubix|guilds|updateGuildsMeta',
  guildsSharedGoalMilestoneUpdate: 'hubix|guilds|sharedGoalMSUpdate',
  guildsSharedGoalProgress: 'hubix|guilds|sharedGoalProgress',
  guildsSharedGoalRollover: 'hubix|guilds|sharedGoalRollover',
  guildsTrophies: 'hubix|guilds|trophies',
  hubixAchievementBackfillCompletion: 'hubix|ach_bf_completion',
  hubixAchievementProgressNotif: 'hubix|ach_tier_prog_notif',
  hubixAchievementTierCompletion: 'hubix|achievement_tier_completion',
  hubixChallengeProgress: 'hubix|challenge-progress',
  hubixEnergyUpdate: 'hubix|energy_update',
  hubixGameMessage: 'hubix|lrm-game-message',
  hubixGoalCompletion: 'hubix|goal-completion',
  hubixInventoryUpdate: 'hubix|inventory-updated',
  hubixMinigameEventsProgress: 'hubix|minigame-progress',
  hubixPartyMessage: 'hubix|party-message',
  hubixWebstorePurchase: 'hubix|webstore-purchase',
  hubixWordRivalsGame: 'hubix|wr_game',
} as const;

/** What players send each other past the game server. */
export const WhirraCommandiChatType = {
  move_made: 'move_made',
  user_is_typing: 'user_is_typing',
} as const;
