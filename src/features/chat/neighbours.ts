/** What chats ask of stores that other features bring. Each may be missing. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';

/** Who may chat at all. */
interface PlayerSafety {
  readonly chatEnabled: boolean;
  /** Messages of somebody new show before the player accepts them. */
  readonly chatAcceptGateEnabled: boolean;
  /** The game server doubts the player's good manners. */
  readonly isChatRestricted: boolean;
  blockUser(userId: number): Promise<unknown>;
}

interface PlayerSafetyWithOpponent {
  isChatRestrictedForOpponent(opponent: UserModel): boolean;
  /** Whether the player hears at all that the opponent writes. */
  showChatIndicationsFromOpponent(opponent: UserModel): boolean;
}

export interface Rematches {
  startRematchFlow(game: GameModel, createType: GameCreateType): unknown;
}

declare module '@/core/container/Token' {
  interface Expected {
    chat: {};
  }
  interface Bound {
    PlayerSafetyStore: PlayerSafety;
    PlayerSafetyUIStore: PlayerSafetyWithOpponent;
  }
}
