import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { UserGroup, type UserModel } from '@/features/players';

/** The switches of player safety that chats read, until the feature is there. */
export class PlayerSafetyStore extends InjectableBase {
  constructor(
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  get chatEnabled(): boolean {
    return !this.initialized || this.isOn('chat_enabled');
  }

  get chatAcceptGateEnabled(): boolean {
    return this.initialized && this.isOn('chat_accept_gate_enabled');
  }

  get isChatRestricted(): boolean {
    const isSuspicious = Boolean(this.userStore.loggedInUser?.suspicious);
    return this.initialized && isSuspicious && this.isOn('suspicious_player_chat_block_enabled');
  }

  /** Fails unless the server has done it: only then are both safe from each other. */
  async blockUser(hubix_id: number): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const answer = await this.networkAccountService.blockUser({ hubix_users: [{ hubix_id }] });
    if (!answer) throw new Error('The server does not know of the block');
    if (isSamePlayer()) this.userStore.getOrAddUser(hubix_id, UserGroup.BlockedUser);
  }

  private isOn(name: 'chat_enabled' | 'chat_accept_gate_enabled' | 'suspicious_player_chat_block_enabled'): boolean {
    return Boolean(this.optimizationStore.getOptimization(ColdLaunchOptimizations.PlayerSafety).getVariable(name));
  }
}

export class PlayerSafetyUIStore extends InjectableBase {
  constructor(private readonly playerSafetyStore = inject(DomainStoreTypes.PlayerSafety)) {
    super(ScreenStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  isChatRestrictedForOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.isChatRestricted && !opponent.isFacebookFriend;
  }

  showChatIndicationsFromOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.chatEnabled && !this.isChatRestrictedForOpponent(opponent);
  }
}
