import { compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { onReturn } from '@/core/events/onReturn';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { Told } from '@/core/life-cycle/Told';
import { raw, serialisable } from '@/core/model';
import { UserGroup, type UserModel } from '@/features/players';
import type { experimentDefaults } from '../experimentDefaults';

/** Whether this player may chat at all, whom they have blocked, and which opponents the server has banned. */
export class PlayerSafetyStore extends InjectableBase {
  /** By user id, as the server told them last. */
  @serialisable(raw()) @observableRef accessor bannedOpponents: readonly number[] = [];
  /** The player has not been told of all of them. */
  @serialisable() @observable accessor hasBannedNewOpponents = false;
  /** When players were blocked here, by user id: milliseconds on the device's clock. */
  private readonly blockedAt = new Map<number, number>();
  /** The `UserStore` takes the list itself from its event. */
  private readonly blockedList = new Told<unknown>({
    ask: () => this.networkAccountService.fetchBlockedUsers(),
    isWanted: () => this.userStore.loggedInUser !== null,
    onFailure: error => this.loggingService.warn(`${this.name} fetchBlockedUsers`, error),
  });

  constructor(
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    onReturn(() => this.learnNews());
    this.eventEmitterService.addListener(PyxoEvent.GetNetworkAccountBlockedList, this.keepNewBlocks);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'bannedOpponents',
      () => DependencyContainer.find(DomainStoreTypes.Game)?.bannedOpponents,
      this.noteBans,
    );
  }

  override forgetPlayer(): void {
    this.blockedAt.clear();
    this.blockedList.forget();
  }

  // The switches, which every chat and every game reads

  @computed get chatEnabled(): boolean {
    return !this.initialized || this.isOn('chat_enabled');
  }

  /** Messages of somebody new show before the player accepts them. */
  @computed get chatAcceptGateEnabled(): boolean {
    return this.initialized && this.isOn('chat_accept_gate_enabled');
  }

  /** Players can leave all chats, and come back. */
  @computed get globalChatSwitchEnabled(): boolean {
    return this.initialized && this.isOn('global_chat_switch_enabled');
  }

  @computed get suspiciousPlayerChatBlockEnabled(): boolean {
    return this.initialized && this.isOn('suspicious_player_chat_block_enabled');
  }

  @computed get shouldShowInformOnBannedOpponentsDialog(): boolean {
    return this.hasBannedNewOpponents && this.isOn('inform_safety_enabled');
  }

  /** The game server doubts the player's good manners. */
  @computed get currentPlayerIsSuspicious(): boolean {
    return Boolean(this.userStore.loggedInUser?.suspicious);
  }

  /** With everybody but friends. */
  @computed get isChatRestricted(): boolean {
    return this.suspiciousPlayerChatBlockEnabled && this.currentPlayerIsSuspicious;
  }

  informOnBannedOpponentsDialogShown(): void {
    runInAction(() => (this.hasBannedNewOpponents = false));
  }

  /** Fails unless the server says that it has done it: only then are both safe from each other. */
  async blockUser(hubix_id: number): Promise<unknown> {
    const answer = await this.networkAccountService.blockUser({ hubix_users: [{ hubix_id }] });
    if (!answer) throw new Error('The server does not know of the block');
    this.blockedAt.set(hubix_id, Date.now());
    this.userStore.getOrAddUser(hubix_id, UserGroup.BlockedUser);
    return answer;
  }

  /** After a block without an answer. Answers whether the server has done it, or nothing where nobody can tell now. */
  async findLostBlock(user: UserModel): Promise<boolean | undefined> {
    if (!(await this.fetchBlockedUsers())) return undefined;
    if (user.isBlockedUser) this.blockedAt.set(user.id, Date.now());
    return user.isBlockedUser;
  }

  /** The player has blocked them on this device, since the launch. */
  hasBlockedHere(id: number): boolean {
    return this.blockedAt.has(id);
  }

  /**
   * Learns whom the player has blocked or freed elsewhere. Answers soon whether the server has told; if not, it is asked until it
   * has. Never fails.
   */
  async fetchBlockedUsers(): Promise<boolean> {
    if (!this.userStore.loggedInUser) return false;
    await this.blockedList.refresh();
    return !this.blockedList.isDue;
  }

  /** What other devices and the server have decided meanwhile. */
  private learnNews(): void {
    void this.fetchBlockedUsers();
    if (this.userStore.loggedInUser) void this.userStore.fetchUserData({ force: true, fields: ['suspicious'] });
  }

  /** A list that was asked for before a block does not know of it, and has just freed that player again. */
  private readonly keepNewBlocks = (): void => {
    const { askedAt } = this.pyxoService;
    const isNewer = ([, time]: readonly [number, number]) => time >= askedAt && time <= Date.now();
    const ids = [...this.blockedAt].filter(isNewer).map(([id]) => id);
    if (ids.length > 0) this.userStore.getOrAddUsers(ids, UserGroup.BlockedUser);
  };

  private readonly noteBans = (ids: readonly number[] | undefined): void => {
    if (!ids || compareStructural(ids, this.bannedOpponents)) return;
    const known = new Set(this.bannedOpponents);
    runInAction(() => {
      this.bannedOpponents = ids;
      this.hasBannedNewOpponents ||= ids.some(id => !known.has(id));
    });
  };

  private isOn(name: keyof (typeof experimentDefaults)[typeof ColdLaunchOptimizations.PlayerSafety]): boolean {
    return Boolean(this.optimizationStore.getOptimization(ColdLaunchOptimizations.PlayerSafety).getVariable(name));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PlayerSafetyStore: PlayerSafetyStore;
  }
}
