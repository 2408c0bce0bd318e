import { compareShallow, computed, observable, observableRef, runInAction, when } from 'mobx';
import { createElement } from 'react';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes, type Token } from '@/core/container';
import type { ExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { list, raw, serialisable } from '@/core/model';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameModel } from '@/features/games';
import type { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { PracticePartnersNotificationType } from '@/shell/notifications/local/notificationTypes';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import type { BasePracticePartnersStore } from '../partners/BasePracticePartnersStore';
import { PracticePartnersGameContext, PracticePartnersTaxonomy } from '../partners/PracticePartnersTaxonomy';
import '../texts/botTexts';
import {
  newContentIdentifier,
  secondsIn,
  withExtraDelays,
  type ScheduledForcedAutostartGame,
} from './ScheduledForcedAutostartGame';

const { ForcedAutostart } = PracticePartnersNotificationType;

/** A bot is left out when its name has not come by then. */
const kNamePatience = 10 * kSecondInMillis;
/** From the tap on a notification until the game opens, or nothing does. */
const kNavigationPatience = 15 * kSecondInMillis;

type Variables = ExperimentDefaults['ForcedPracticePartnersAutoStart'];

/**
 * Plans some games against bots, once for each player, and has a notification tell of each. A game begins when its
 * moment has come and the app runs. That a series was planned is known to all devices of the player.
 */
export abstract class BasePracticePartnersForcedAutostartStore extends InjectableBase {
  /** Of this device, in the order of their delays. */
  @serialisable(list(raw()))
  @observableRef
  accessor scheduledForcedAutostartGames: readonly ScheduledForcedAutostartGame[] = [];
  /** Stays set when all games have begun, so that no second series is planned. */
  @serialisable() @observable accessor hasScheduledAutostartGames = false;
  @observable accessor isSchedulingGames = false;
  private forcedAutostartGamesCreationDisposer: (() => void) | null = null;

  protected abstract readonly delaysVariable: 'practice_partners_seconds' | 'open_practice_partners_seconds';
  protected abstract readonly notificationFeature: LocalNotificationFeature;

  constructor(
    name: Token<unknown>,
    readonly basePracticePartnersStore: BasePracticePartnersStore,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(name);
    const stores = [optimizationStore, userStore, localNotificationStore, remoteStorageStore, gameStore];
    this.awaitDependenciesAndInit([localStorageService, basePracticePartnersStore, connectivityStore, ...stores]);
  }

  get logTag(): string {
    return `${this.basePracticePartnersStore.logTag}.BasePracticePartnersForcedAutostartStore`;
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.announceAgain);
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

  get secondsArrayForScheduling(): readonly number[] {
    return withExtraDelays(this.forcedAutostartSecondsArray, this.forcedAutostartExtraAutostarts);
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
    await this.when('isSyncInProgress', () => !this.remoteStorageStore.isSyncInProgress);
    if (!isWanted()) return;
    if (!this.hasScheduledAutostartGames && !this.isSchedulingGames) {
      this.reset();
      await this.scheduleForcedAutostartGames();
    }
    if (isWanted()) this.createForcedAutostartGamesIfPossible();
  }

  private async handleDisabled(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.when('isSchedulingGames', () => !this.isSchedulingGames);
    if (isSamePlayer() && !this.isForcedAutostartEnabled) this.cancelScheduledForcedAutostartGames();
  }

  /** Answers, at any later time, whether games are still to be planned, and for the same player. */
  private wish(): () => boolean {
    const isSamePlayer = this.localStorageService.samePlayer();
    return () => isSamePlayer() && this.isForcedAutostartEnabled;
  }

  async scheduleForcedAutostartGames(): Promise<void> {
    const isWanted = this.wish();
    const isSamePlayer = this.localStorageService.samePlayer();
    const { basePracticePartnersStore: partnersStore } = this;
    runInAction(() => (this.isSchedulingGames = true));
    const isReady = () => !this.isForcedAutostartEnabled || partnersStore.availableUnblockedBotIds.length > 0;
    await this.when('scheduleForcedAutostartGames.whenBotIdsAvailable', isReady);
    let freeBotIds = partnersStore.botIdsWithoutActiveGames;
    for (const seconds of this.secondsArrayForScheduling) {
      if (!isWanted()) break;
      const botId = partnersStore.getValidBotOpponentId(freeBotIds);
      const isPlanned = await this.planGame(botId, seconds, isWanted);
      if (isPlanned) freeBotIds = freeBotIds.filter(id => id !== botId);
    }
    if (!isSamePlayer()) return;
    runInAction(() => {
      this.hasScheduledAutostartGames = this.hasScheduledAutostartGamesOnDevice;
      this.isSchedulingGames = false;
    });
  }

  private async planGame(botId: number, seconds: number, isWanted: () => boolean): Promise<boolean> {
    const moment = TimeUtils.serverTime + seconds * kSecondInMillis;
    const skip = (reason: string): false => {
      const message = `Unable to schedule this game for bot: ${botId} because ${reason}`;
      this.loggingService.error(`${this.logTag} scheduleForcedAutostartGames`, message);
      return false;
    };
    const bot = this.userStore.getUser(botId);
    if (!bot) return skip('user is not available');
    if (!(seconds > 0)) return skip(`scheduledSeconds has invalid value of ${seconds}`);
    const hasName = await this.comesTrue(`botDisplayName${botId}`, () => bot.displayName.trim() !== '', kNamePatience);
    if (!hasName) return skip('timeout elapsed while waiting for displayName');
    if (isWanted()) this.scheduleForcedAutostartGame(botId, bot.displayName, seconds, moment);
    return true;
  }

  scheduleForcedAutostartGame(botId: number, displayName: string, seconds: number, moment: number): void {
    const contentIdentifier = newContentIdentifier(seconds);
    const game = { botId, contentIdentifier, scheduledSeconds: seconds, scheduledTimestamp: moment };
    this.announce(game, displayName);
    runInAction(() => (this.scheduledForcedAutostartGames = [...this.scheduledForcedAutostartGames, game]));
    this.track(game, Taxonomy.scheduled);
  }

  private announce({ contentIdentifier, scheduledTimestamp }: ScheduledForcedAutostartGame, name: string): void {
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(scheduledTimestamp),
      isExact: true,
      identifier: { feature: this.notificationFeature, type: ForcedAutostart, contentIdentifier },
      text: {
        title: loc('practice_partners_forced_auto_start_notification_title'),
        message: sprintf(loc('practice_partners_forced_auto_start_notification_message'), name),
      },
    });
  }

  private readonly announceAgain = (): void => {
    for (const game of this.scheduledForcedAutostartGames) {
      const name = this.userStore.getUser(game.botId)?.displayName;
      if (name && game.scheduledTimestamp > TimeUtils.serverTime) this.announce(game, name);
    }
  };

  // Beginning

  /** Of games that fall due together only the last begins: the app was closed meanwhile. */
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
      await this.basePracticePartnersStore.autostartPracticePartnerGame(game.botId, {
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
      this.localNotificationStore.cancelLocalNotificationsByType(this.notificationFeature, ForcedAutostart);
      if (isTracked) for (const game of this.scheduledForcedAutostartGames) this.track(game, Taxonomy.cancelled);
    }
    runInAction(() => {
      this.scheduledForcedAutostartGames = [];
      this.hasScheduledAutostartGames = false;
      this.isSchedulingGames = false;
    });
    this.stopCreation();
  }

  private track({ contentIdentifier, scheduledSeconds: seconds }: ScheduledForcedAutostartGame, action: string): void {
    PracticePartnersTaxonomy.trackForcedAutostartNotification({ contentIdentifier, action, seconds });
  }

  // A tap on a notification

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    return type === ForcedAutostart ? { action: this.openAnnouncedGame } : null;
  }

  /** The game may still have to begin: the player waits for it, but not for ever. */
  private readonly openAnnouncedGame = async ({ contentIdentifier }: LocalNotificationIdentifier): Promise<void> => {
    if (!this.connectivityStore.isOnline) return;
    const isSamePlayer = this.localStorageService.samePlayer();
    const loading = this.dialogUIStore.show(() => createElement(LoadingPageDialog));
    const findGame = () => (this.isReadyForProcessing ? this.gameFor(contentIdentifier) : undefined);
    await this.comesTrue('navigateToGame', () => findGame() !== undefined, kNavigationPatience);
    await loading.dismiss();
    if (!isSamePlayer() || hasLeft(loading)) return;
    const gameId = findGame()?.id;
    const event = { contentIdentifier, action: Taxonomy.clicked, seconds: secondsIn(contentIdentifier), gameId };
    PracticePartnersTaxonomy.trackForcedAutostartNotification(event);
    if (gameId !== undefined) return this.gameStore.openGame(gameId);
    const message = `Game navigation timed out for ${contentIdentifier}`;
    return this.loggingService.error(`${this.logTag}.navigateToGame`, message);
  };

  private gameFor(contentIdentifier: string): GameModel | undefined {
    return this.basePracticePartnersStore.activeGames.find(
      ({ game_data }) => game_data.practice_partner_autostart_content_identifier === contentIdentifier,
    );
  }

  private when(name: string, condition: () => boolean): Promise<void> {
    return when(condition, { name: `${this.logTag}.${name}` });
  }

  /** Waits for a condition. Answers false when the time has run out. */
  private comesTrue(name: string, condition: () => boolean, timeout: number): Promise<boolean> {
    return when(condition, { name: `${this.logTag}.${name}`, timeout }).then(
      () => true,
      () => false,
    );
  }
}
