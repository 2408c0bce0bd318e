import { AfterTurnCellType } from './AfterTurnCellType';

const cells = AfterTurnCellType;

/** Each group has a greatest number of cards. Every kind stands in exactly one. */
export const cellTypesByCategory = {
  Pvp: [cells.YourMove, cells.Nudge, cells.Rematch],
  CreateGame: [cells.PickMyMatch, cells.Motd, cells.PlaySomeoneNew],
  Pve: [
    cells.SoloChallengePlay,
    cells.SoloChallengePayCoin,
    cells.SoloChallengePayToken,
    cells.SoloChallengePayEnergy,
    cells.SoloChallengeWatchToEarn,
    cells.FlashSoloChallengePlay,
    cells.FlashSoloChallengePayCoin,
    cells.FlashSoloChallengePayToken,
    cells.FlashSoloChallengePayEnergy,
    cells.FlashSoloChallengeWatchToEarn,
    cells.DailyChallenge,
    cells.LightningRound,
    cells.QPE,
  ],
  Action: [cells.Invite, cells.PushNotification, cells.ClubQuickJoin],
  MinigameEvent: [
    cells.WordHuntPlayableMove,
    cells.WordHuntResourceBuythrough,
    cells.MemoryMatchPlayableMove,
    cells.MemoryMatchResourceBuythrough,
  ],
} as const satisfies Readonly<Record<string, readonly AfterTurnCellType[]>>;

export type AfterTurnCellCategory = keyof typeof cellTypesByCategory;

export const afterTurnCellCategories = Object.keys(cellTypesByCategory) as readonly AfterTurnCellCategory[];

const categories = new Map<string, AfterTurnCellCategory>(
  afterTurnCellCategories.flatMap(category => cellTypesByCategory[category].map(type => [type, category] as const)),
);

/** Nothing for a kind of which only a later version of the app knows. */
export const categoryOf = (cellType: AfterTurnCellType): AfterTurnCellCategory | undefined => categories.get(cellType);
