import { compareShallow, computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, type Token } from '@/core/container';
import type { ExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import type { OptimizationModel } from '@/core/experiments/OptimizationModel';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import type { GameModel } from '@/features/games';
import type { UserGroup, UserModel } from '@/features/players';
import type { PartnerVariables } from '../experimentDefaults';

type Variables = PartnerVariables & { readonly bot_ids: readonly number[] };

const kChoices = 1000;

/** The bots of one kind, and those among them who can be played now. */
export abstract class PartnerPool extends InjectableBase {
  abstract readonly logTag: string;
  abstract readonly experiment: 'PracticePartners' | 'OpenPracticePartners';
  /** Under which the player store holds the bots. */
  abstract readonly userGroup: UserGroup;
  /** The ids of the remote configuration. */
  abstract readonly configBotList: readonly number[];

  constructor(
    name: Token<unknown>,
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly gameStore = inject(DomainStoreTypes.Game),
    protected readonly userStore = inject(DomainStoreTypes.User),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  /** In which games against them can begin. */
  get enabledLocales(): readonly LocaleCode[] {
    return LocUtils.supportedLocales;
  }

  /** Whether it is against one of these bots. */
  abstract validGameType(game: GameModel | undefined): boolean;
  abstract validBotType(user: UserModel | undefined): boolean;

  get isEnabled(): boolean {
    return this.initialized && this.variable('enabled');
  }

  /** Nothing until the servers have put the player into a group. */
  get optimizationVariant(): string | undefined {
    return this.optimization.variant;
  }

  /** Where the servers have no group for the player, the app's own values hold. */
  protected get isOptimizationKnown(): boolean {
    return this.optimizationVariant !== undefined || this.optimizationStore.isAvailableFromNetwork;
  }

  @computed({ equals: compareShallow }) get botPool(): readonly number[] {
    return this.variable('bot_ids').map(Number);
  }

  /** The bots that both the experiment and the configuration name. */
  @computed({ equals: compareShallow }) get availableBotIds(): readonly number[] {
    return this.configBotList.filter(id => this.botPool.includes(id));
  }

  @computed({ equals: compareShallow }) get availableUnblockedBotIds(): readonly number[] {
    return this.availableBotIds.filter(id => !this.userStore.getUser(id)?.isBlockedUser);
  }

  @computed({ equals: compareShallow }) get botIdsWithoutActiveGames(): readonly number[] {
    const opponents = new Set(this.activeGames.map(({ opponent }) => opponent?.id));
    return this.availableUnblockedBotIds.filter(id => !opponents.has(id));
  }

  /** Against these bots. */
  @computed({ equals: compareShallow }) get activeGames(): readonly GameModel[] {
    return this.gameStore.getActiveGames(game => this.validGameType(game));
  }

  /** Any bot of this kind, also one whom the experiment leaves out. */
  isAvailablePracticePartnerId(playerId: number): boolean {
    return this.configBotList.includes(playerId);
  }

  /** One of the preferred bots by chance, or of all who can be played; NaN when there is none. */
  getValidBotOpponentId(preferredIds: readonly number[]): number {
    const ids = preferredIds.length > 0 ? preferredIds : this.availableUnblockedBotIds;
    return ids[Math.floor(kChoices * Math.random()) % ids.length] ?? Number.NaN;
  }

  protected variable<Name extends keyof Variables>(name: Name): Variables[Name] {
    return this.optimization.getVariable(name);
  }

  protected get optimization(): OptimizationModel<ExperimentDefaults['PracticePartners']> {
    return this.optimizationStore.getOptimization(this.experiment) as OptimizationModel<
      ExperimentDefaults['PracticePartners']
    >;
  }

  /** Fetches the bots' names and pictures before they are needed. */
  protected followBotPool(): void {
    // The first answer says that there is a player, and a network.
    const isTime = () => this.isEnabled && this.gameStore.hasFetchedGamesSinceColdLaunch;
    this.follow('fetchPracticePartnerBots', () => (isTime() ? this.botPool : []), this.fetchBots);
  }

  private readonly fetchBots = (ids: readonly number[]): void => {
    if (ids.length === 0) return;
    if (this.availableBotIds.length < ids.length) {
      const message = 'optimizion configuration error.  Make sure all bot Ids in optimization are setup in configs';
      this.loggingService.warn(this.logTag, message);
    }
    const strangers = this.userStore.getOrAddUsers(ids, this.userGroup).filter(({ profile }) => !profile);
    if (strangers.length === 0) return;
    void this.userStore.fetchUsersAndProfilesByHubixIds(
      strangers.map(({ id }) => id),
      this.userGroup,
    );
  };
}
