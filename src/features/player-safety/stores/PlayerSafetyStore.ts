import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { UserGroup } from '@/features/players';
import type { experimentDefaults } from '../experimentDefaults';

/** Whether this player may chat at all, and whom they have blocked. */
export class PlayerSafetyStore extends InjectableBase {
  /** How many players were blocked here since the launch. */
  private blocks = 0;

  constructor(
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, () => void this.learnBlocks());
  }

  get chatEnabled(): boolean {
    return !this.initialized || this.isOn('chat_enabled');
  }

  /** Messages of somebody new show before the player accepts them. */
  get chatAcceptGateEnabled(): boolean {
    return this.initialized && this.isOn('chat_accept_gate_enabled');
  }

  /** Players can leave all chats, and come back. */
  get globalChatSwitchEnabled(): boolean {
    return this.initialized && this.isOn('global_chat_switch_enabled');
  }

  /** The game server doubts the player's good manners. */
  get isChatRestricted(): boolean {
    const isSuspicious = Boolean(this.userStore.loggedInUser?.suspicious);
    return this.initialized && isSuspicious && this.isOn('suspicious_player_chat_block_enabled');
  }

  /** Fails unless the server has done it: only then are both safe from each other. */
  async blockUser(hubix_id: number): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const answer = await this.networkAccountService.blockUser({ hubix_users: [{ hubix_id }] });
    if (!answer) throw new Error('The server does not know of the block');
    if (!isSamePlayer()) return;
    this.blocks += 1;
    this.userStore.getOrAddUser(hubix_id, UserGroup.BlockedUser);
  }

  /** Another device may have blocked somebody. The `UserStore` takes the answer. */
  private async learnBlocks(): Promise<void> {
    const { blocks } = this;
    try {
      await this.userStore.whenLoggedInUser;
      await this.networkAccountService.fetchBlockedUsers();
    } catch (error) {
      this.loggingService.warn(`${this.name} learnBlocks`, error);
    }
    // The answer may not know of a player who was blocked meanwhile.
    if (blocks !== this.blocks) await this.learnBlocks();
  }

  private isOn(name: keyof (typeof experimentDefaults)[typeof ColdLaunchOptimizations.PlayerSafety]): boolean {
    return Boolean(this.optimizationStore.getOptimization(ColdLaunchOptimizations.PlayerSafety).getVariable(name));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PlayerSafetyStore: PlayerSafetyStore;
  }
}
