import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';

/** Whether the player and one opponent may chat. */
export class PlayerSafetyUIStore extends InjectableBase {
  constructor(private readonly playerSafetyStore = inject(DomainStoreTypes.PlayerSafety)) {
    super(ScreenStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  isChatRestrictedForOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.isChatRestricted && !opponent.isFacebookFriend;
  }

  /** Whether the player hears at all that the opponent writes. */
  showChatIndicationsFromOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.chatEnabled && !this.isChatRestrictedForOpponent(opponent);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PlayerSafetyUIStore: PlayerSafetyUIStore;
  }
}
