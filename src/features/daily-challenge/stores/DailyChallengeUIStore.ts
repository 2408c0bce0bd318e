import { action, compareShallow, observable } from 'mobx';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { comesTrue } from '@/core/utils/comesTrue';
import { mayLeaveForGame } from '@/features/games';
import type { MysteryBoxModel } from '@/features/rewards';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DailyChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { hasLeft } from '@/ui/loading/hasLeft';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';
import { DailyChallengeSurfacingContext, kDailyChallengeCompleteEvent, WatchToEarnOutcomeCode } from '../dailyWords';
import { dailyChallengeBridge } from '../RNDailyChallengeBridge';
import '../texts/dailyTexts';
import { DailyBoxes } from './DailyBoxes';
import { FilmsForBoards } from './FilmsForBoards';

const { Deeplink, Gameboard } = DailyChallengeSurfacingContext;
const { Finish, Reset } = DailyChallengeNotificationType;

const dialogs = () => loadedWithTexts(import('../dialogs/dailyDialogs'));

/** Starts the day's boards, offers films for more of them, and celebrates the goal. */
export class DailyChallengeUIStore extends InjectableBase {
  @observable accessor didDailyChallengeJustComplete = false;
  private readonly boxes = new DailyBoxes(this);
  private readonly films = new FilmsForBoards(this);

  constructor(
    private readonly dailyChallengeGameStore = inject(DomainStoreTypes.DailyChallenge),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly deepLinkStore = inject(ScreenStoreTypes.DeepLink),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.DailyChallenge);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(kDailyChallengeCompleteEvent, this.handleDailyChallengeComplete);
    this.eventEmitterService.addListener(HybridAppEvents.DailyChallengeW2EOutcomeRequest, this.handleW2EOutcomeRequest);
    this.follow(
      'didDailyChallengeJustComplete',
      () => this.dailyChallengeGameStore.currentChallenge.challengeModel?.id,
      () => this.forgetCompletion(),
    );
    this.follow(
      'leftOverBoxes',
      () => this.economyStore.hasFetchedInventorySinceColdLaunch,
      isKnown => isKnown && this.boxes.noteLeftOver(this.economyStore.rewards.claimableItems),
    );
    this.follow(
      'dueBoxes',
      () => this.dueBoxes,
      boxes => this.boxes.offer(boxes),
      { equals: compareShallow },
    );
  }

  override forgetPlayer(): void {
    this.didDailyChallengeJustComplete = false;
    this.films.forgetPlayer();
    this.boxes.forget();
  }

  @action private forgetCompletion(): void {
    this.didDailyChallengeJustComplete = false;
  }

  private get dueBoxes(): readonly MysteryBoxModel[] {
    const { rewardsFlowEnabled, waitingBoxes } = this.dailyChallengeGameStore;
    return rewardsFlowEnabled ? waitingBoxes.filter(box => this.boxes.isDue(box)) : [];
  }

  // Starting a board

  private get needsFilm(): boolean {
    return this.economyStore.hasPermanentNoAds && this.dailyChallengeGameStore.freeBoardsRemaining < 1;
  }

  /** With a goal to play for. */
  private get hasBoards(): boolean {
    const { currentChallenge, dailyChallengeBoardsAvailable } = this.dailyChallengeGameStore;
    return currentChallenge.isValid && dailyChallengeBoardsAvailable > 0;
  }

  /** The day goes on, and only a film leads to its next board. */
  private get isFilmNext(): boolean {
    const { areBoardsTold, currentChallenge } = this.dailyChallengeGameStore;
    const isKnown = this.connectivityStore.isOnline && areBoardsTold && currentChallenge.isValid;
    return isKnown && !currentChallenge.limitReached && this.needsFilm;
  }

  async requestStartDailyChallenge(surfacingContext: DailyChallengeSurfacingContext): Promise<void> {
    const store = this.dailyChallengeGameStore;
    if (!(await mayLeaveForGame.ask())) return undefined;
    // A film opens nothing where all boards of the day are played.
    if (!this.hasBoards && !(await this.findBoards(surfacingContext))) return undefined;
    if (this.needsFilm) return this.showWatchToEarnDialog(surfacingContext);
    store.setNextDailyChallengeGame();
    return store.showDailyChallengeGame(surfacingContext);
  }

  /** They come with the launch, but a notification may be quicker. Players hear why there are none, even for a film. */
  private async findBoards(surfacingContext: DailyChallengeSurfacingContext): Promise<boolean> {
    const store = this.dailyChallengeGameStore;
    const isSamePlayer = samePlayer();
    const { tellNoBoards } = await dialogs();
    const isWanted = !this.connectivityStore.isOnline || (await this.waitForBoards());
    if (!isWanted || !isSamePlayer()) return false;
    if (this.hasBoards || this.isFilmNext) return true;
    await tellNoBoards(store.currentChallenge.limitReached);
    if (surfacingContext === Gameboard && isSamePlayer()) {
      void this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
    }
    return false;
  }

  /** Answers whether the player has waited, too. */
  private async waitForBoards(): Promise<boolean> {
    const { showLoading } = await dialogs();
    const store = this.dailyChallengeGameStore;
    const loading = showLoading();
    // The answer to the last word says whether there are more.
    await Promise.race([store.sendUnsentWords().then(store.fetchDay), loading.whenDismissed]);
    const isWanted = !hasLeft(loading);
    await loading.dismiss();
    return isWanted;
  }

  /** The player has played past midnight. */
  async tellNewDay(lastPoints: number): Promise<void> {
    const isSamePlayer = samePlayer();
    const { tellNewDay } = await dialogs();
    if (isSamePlayer()) tellNewDay(lastPoints);
  }

  async executeDeepLink(_link?: DeepLinkInfo): Promise<void> {
    await this.whenInitialized;
    if (this.dailyChallengeGameStore.isEnabled) await this.requestStartDailyChallenge(Deeplink);
  }

  // More boards for a film

  readonly showWatchToEarnDialog = this.films.offer;
  readonly onDeclineWatchToEarn = this.films.decline;
  readonly onCompleteWatchToEarn = this.films.complete;
  readonly resolveGameboardCallback = this.films.answer;

  private readonly handleW2EOutcomeRequest = async (request: { readonly callbackId: number | string }) => {
    const isSamePlayer = samePlayer();
    this.films.expect(request.callbackId);
    const wasCompletion = this.didDailyChallengeJustComplete;
    this.forgetCompletion();
    const isEligible =
      !wasCompletion &&
      this.economyStore.hasPermanentNoAds &&
      this.dailyChallengeGameStore.shouldShowFeature &&
      this.navigationService.isOnGameboard;
    const canGoOn = isEligible && (this.hasBoards || (await this.findBoards(Gameboard)));
    if (!isSamePlayer()) return;
    if (canGoOn) void this.showWatchToEarnDialog(Gameboard);
    else this.onDeclineWatchToEarn(WatchToEarnOutcomeCode.NotEligible);
  };

  // The goal is reached

  private readonly handleDailyChallengeComplete = action((): void => {
    this.didDailyChallengeJustComplete = true;
    const { currentChallenge, rewardsFlowEnabled } = this.dailyChallengeGameStore;
    this.boxes.noteReached(currentChallenge.challengeModel?.id);
    if (!rewardsFlowEnabled) return this.showGameboardCompletionDialog();
    // With the box in the inventory its dialog is on its way already.
    if (!this.dailyChallengeGameStore.getDailyChallengeMysteryBox()) void this.waitForBox();
    return undefined;
  });

  /** Milliseconds. After that the player can leave the board, and the box opens when it comes. */
  private readonly patience = 10_000;

  private async waitForBox(): Promise<void> {
    const isSamePlayer = samePlayer();
    this.loggingService.leaveBreadcrumb('making userInventoryFetch to look for Daily Challenge Mysterybox');
    void this.economyStore.fetchCurrentUserInventory();
    const box = () => this.dailyChallengeGameStore.getDailyChallengeMysteryBox();
    const hasCome = await comesTrue(() => box() !== undefined, this.patience);
    if (!hasCome && isSamePlayer()) this.showGameboardCompletionDialog();
  }

  showCompletionDialog(mysteryBox: MysteryBoxModel): void {
    this.boxes.offer([mysteryBox]);
  }

  /** Called when the box has closed. */
  readonly endCelebration = (): void => {
    if (!this.didDailyChallengeJustComplete) return;
    this.forgetCompletion();
    this.showGameboardCompletionDialog();
  };

  showGameboardCompletionDialog(): void {
    dailyChallengeBridge()?.showCompletionDialog?.();
  }

  // Notifications

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | undefined {
    if (type !== Finish && type !== Reset) return undefined;
    const text = type === Finish ? 'finish' : 'reset';
    return {
      info: () => ({ message: loc(`daily_challenge_${text}_local_notification_message`) }),
      action: () => {
        void this.deepLinkStore.handleParameters({
          qv_action: DeepLinkAction.Navigate,
          qv_screen: DeepLinkScreen.GameboardDailyChallenge,
        });
        DailyChallengeTaxonomy.trackLocalNotifTapped(type === Finish);
      },
    };
  }

  // How it looks

  get featureName(): string {
    return loc('daily_challenge_cell_title');
  }

  get dailyChallengeIconImageSource(): Picture {
    return Images.icon_daily_word_play;
  }

  countdownFormat(isComplete: boolean): string {
    return loc(isComplete ? 'lrm3_daily_goals_time_until_reset' : 'daily_challenge_countdown_incomplete');
  }

  dailyChallengeRewardImageSource(isOpen: boolean): Picture {
    return isOpen ? this.getOpenMysteryBoxImage() : this.getClosedMysteryBoxImage();
  }

  getOpenMysteryBoxImage(): Picture {
    return Images[`${this.boxName}_open`];
  }

  getClosedMysteryBoxImage(): Picture {
    return Images[this.boxName];
  }

  private get boxName(): (typeof boxNames)[number] {
    const { rewardPackage } = this.dailyChallengeGameStore;
    return boxNames.find(name => name === rewardPackage) ?? 'mystery_box_03';
  }
}

const boxNames = [
  'mystery_box_01',
  'mystery_box_02',
  'mystery_box_03',
  'mystery_box_04',
  'mystery_box_05',
  'mystery_box_06',
  'mystery_box_07',
] as const;

declare module '@/core/container/Token' {
  interface Bound {
    DailyChallengeUIStore: DailyChallengeUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.DailyChallengeW2EOutcomeRequest]: [request: { readonly callbackId: number | string }];
  }
}
