/** The kinds of suggestions after a move. Experiments, the board and the analytics know them by these values. */
export const AfterTurnCellType = {
  YourMove: 'YourMove',
  Nudge: 'Nudge',
  Rematch: 'Rematch',
  PickMyMatch: 'PickMyMatch',
  Motd: 'Motd',
  PlaySomeoneNew: 'PlaySomeoneNew',
  SoloChallengePlay: 'SoloChallengePlay',
  SoloChallengePayCoin: 'SoloChallengePayCoin',
  SoloChallengePayToken: 'SoloChallengePayToken',
  SoloChallengePayEnergy: 'SoloChallengePayEnergy',
  SoloChallengeWatchToEarn: 'SoloChallengeWatchToEarn',
  FlashSoloChallengePlay: 'FlashSoloChallengePlay',
  FlashSoloChallengePayCoin: 'FlashSoloChallengePayCoin',
  FlashSoloChallengePayToken: 'FlashSoloChallengePayToken',
  FlashSoloChallengePayEnergy: 'FlashSoloChallengePayEnergy',
  FlashSoloChallengeWatchToEarn: 'FlashSoloChallengeWatchToEarn',
  DailyChallenge: 'DailyChallenge',
  LightningRound: 'LightningRound',
  Invite: 'Invite',
  PushNotification: 'PushNotif',
  QPE: 'QPE',
  WordHuntPlayableMove: 'WordHuntPlayableMove',
  WordHuntResourceBuythrough: 'WordHuntResourceBuythrough',
  MemoryMatchPlayableMove: 'MemoryMatchMove',
  MemoryMatchResourceBuythrough: 'MemoryMatchBuythrough',
  ClubQuickJoin: 'ClubQuickJoin',
} as const;
export type AfterTurnCellType = (typeof AfterTurnCellType)[keyof typeof AfterTurnCellType];

/** The place from which the suggestions were asked for. */
export enum AfterTurnNavigationSource {
  Debug,
  Gameboard,
  MinigameBoard,
}
