import { compareShallow, computed, observable, observableRef, runInAction, when } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, type Token } from '@/core/container';
import type { ExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { list, raw, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { PracticePartnersNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { BasePracticePartnersStore } from '../partners/BasePracticePartnersStore';
import { PracticePartnersGameContext, PracticePartnersTaxonomy } from '../partners/PracticePartnersTaxonomy';
import { GamePlanner } from './GamePlanner';
import { PlannedNotifications } from './PlannedNotifications';
import type { ScheduledForcedAutostartGame } from './ScheduledForcedAutostartGame';

type Variables = ExperimentDefaults['ForcedPracticePartnersAutoStart'];

/**
 * Plans some games against bots, once for each player, and has a notification tell of each. A game begins when its
 * moment has come and the app runs. That a series was planned is known to all devices of the player.
 */
export abstract class BasePracticePartnersForcedAutostartStore extends InjectableBase {
  /** The games planned on this device, in the order of their delays. */
  @serialisable(list(raw()))
  @observableRef
  accessor scheduledForcedAutostartGames: readonly ScheduledForcedAutostartGame[] = [];
  /** Stays set when all games have begun, so that no second series is planned. */
  @serialisable() @observable accessor hasScheduledAutostartGames = false;
  @observable accessor isSchedulingGames = false;
  private forcedAutostartGamesCreationDisposer: (() => void) | null = null;

  readonly planner = new GamePlanner(this);
  readonly notifications = new PlannedNotifications(this);

  protected abstract readonly delaysVariable: 'practice_partners_seconds' | 'open_practice_partners_seconds';
  abstract readonly notificationFeature: LocalNotificationFeature;

  constructor(
    name: Token<unknown>,
    readonly basePracticePartnersStore: BasePracticePartnersStore,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  get logTag(): string {
    return `${this.basePracticePartnersStore.logTag}.BasePracticePartnersForcedAutostartStore`;
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.notifications.listen();
    this.checkForcedAutostartEnabled();
  }

  /** Their notifications go with all others of the player. */
  override forgetPlayer(): void {
    this.isSchedulingGames = false;
    this.stopCreation();
  }

  // Kept with the player, for all devices

  buildLocalData() {
    return { hasScheduledAutostartGames: this.hasScheduledAutostartGames };
  }

  mergeStorageBlobWithLocal({ hasScheduledAutostartGames = false }: { hasScheduledAutostartGames?: boolean }): void {
    runInAction(() => (this.hasScheduledAutostartGames = hasScheduledAutostartGames));
  }

  // Conditions

  @computed get isReadyForProcessing(): boolean {
    return (
      this.userStore.loggedInUser !== null &&
      this.optimizationStore.isAvailableFromNetwork &&
      this.remoteStorageStore.isFirstFetchComplete &&
      this.gameStore.hasFetchedGamesSinceColdLaunch
    );
  }

  @computed get isForcedAutostartEnabled(): boolean {
    const { loggedInUser } = this.userStore;
    const isWanted = loggedInUser !== null && !loggedInUser.playingNowOptOut;
    return this.basePracticePartnersStore.isEnabled && this.forcedAutostartSecondsArray.length > 0 && isWanted;
  }

  get forcedAutostartOptimization() {
    const { isInitializedFromDisk } = this.optimizationStore;
    const { ForcedPracticePartnersAutoStart } = WarmLaunchOptimizations;
    return isInitializedFromDisk ? this.optimizationStore.getOptimization(ForcedPracticePartnersAutoStart) : null;
  }

  @computed({ equals: compareShallow }) get forcedAutostartSecondsArray(): readonly number[] {
    const delays: Variables[typeof this.delaysVariable] | undefined = this.forcedAutostartOptimization?.getVariable(
      this.delaysVariable,
    );
    return (delays ?? []).map(Number).toSorted((one, other) => one - other);
  }

  get forcedAutostartExtraAutostarts(): number {
    return this.forcedAutostartOptimization?.getVariable('extra_autostarts') ?? 0;
  }

  get hasScheduledAutostartGamesOnDevice(): boolean {
    return this.scheduledForcedAutostartGames.length > 0;
  }

  /** The planned games that are due. */
  @computed({ equals: compareShallow })
  get forcedAutostartGamesEligibleForCreation(): readonly ScheduledForcedAutostartGame[] {
    if (!this.hasScheduledAutostartGamesOnDevice) return [];
    return this.scheduledForcedAutostartGames.filter(game => TimeUtils.timeUntil(game.scheduledTimestamp) === 0);
  }

  // Planning

  /** Follows the experiment and the player's wish, as far as both are known. */
  checkForcedAutostartEnabled(): void {
    this.follow(
      'forcedAutostartEnabled',
      () => (this.isReadyForProcessing ? this.isForcedAutostartEnabled : undefined),
      isEnabled => {
        if (isEnabled !== undefined) void (isEnabled ? this.handleEnabled() : this.handleDisabled());
      },
    );
  }

  private async handleEnabled(): Promise<void> {
    const isWanted = this.wish();
    await when(() => !this.remoteStorageStore.isSyncInProgress);
    if (!isWanted()) return;
    if (!this.hasScheduledAutostartGames && !this.isSchedulingGames) {
      this.reset();
      await this.planner.scheduleForcedAutostartGames();
    }
    if (isWanted()) this.createForcedAutostartGamesIfPossible();
  }

  private async handleDisabled(): Promise<void> {
    const isSamePlayer = samePlayer();
    await when(() => !this.isSchedulingGames);
    if (isSamePlayer() && !this.isForcedAutostartEnabled) this.cancelScheduledForcedAutostartGames();
  }

  /** Answers, at any later time, whether games are still to be planned, and for the same player. */
  wish(): () => boolean {
    const isSamePlayer = samePlayer();
    return () => isSamePlayer() && this.isForcedAutostartEnabled;
  }

  // Beginning

  /** When the app was closed meanwhile and several games are due, only the last one begins. */
  createForcedAutostartGamesIfPossible(): void {
    this.stopCreation();
    if (!this.hasScheduledAutostartGamesOnDevice) return;
    this.forcedAutostartGamesCreationDisposer = this.follow(
      'forcedAutostartGamesEligibleForCreation',
      () => this.forcedAutostartGamesEligibleForCreation,
      due => {
        const last = due.at(-1);
        if (!last) return;
        void this.createForcedAutostartGame(last);
        runInAction(() => {
          this.scheduledForcedAutostartGames = this.scheduledForcedAutostartGames.filter(game => !due.includes(game));
        });
      },
    );
  }

  async createForcedAutostartGame(game: ScheduledForcedAutostartGame): Promise<void> {
    try {
      await this.basePracticePartnersStore.games.autostartPracticePartnerGame(game.botId, {
        family: PracticePartnersGameContext.ForcedAutostart,
        gameData: {
          ignore_practice_partner_invite_limit: true,
          practice_partner_autostart_content_identifier: game.contentIdentifier,
        },
        genus: String(game.scheduledSeconds),
      });
    } catch (failure) {
      this.loggingService.error(`${this.logTag}.createForcedAutostartGame`, failure);
    }
  }

  private stopCreation(): void {
    this.forcedAutostartGamesCreationDisposer?.();
    this.forcedAutostartGamesCreationDisposer = null;
  }

  // Calling off

  cancelScheduledForcedAutostartGames(): void {
    this.reset(true);
  }

  /** Forgets the series, so that another one may be planned. */
  reset(isTracked = false): void {
    if (this.hasScheduledAutostartGamesOnDevice) {
      this.notifications.cancel();
      if (isTracked) for (const game of this.scheduledForcedAutostartGames) this.track(game, Taxonomy.cancelled);
    }
    runInAction(() => {
      this.scheduledForcedAutostartGames = [];
      this.hasScheduledAutostartGames = false;
      this.isSchedulingGames = false;
    });
    this.stopCreation();
  }

  track({ contentIdentifier, scheduledSeconds: seconds }: ScheduledForcedAutostartGame, action: string): void {
    PracticePartnersTaxonomy.trackForcedAutostartNotification({ contentIdentifier, action, seconds });
  }

  /** What a tap on one of its notifications does. */
  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    const { openAnnouncedGame } = this.notifications;
    return type === PracticePartnersNotificationType.ForcedAutostart ? { action: openAnnouncedGame } : null;
  }
}
