import { observable, runInAction } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { raw, serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { CasualGameLocalNotificationType } from '@/shell/notifications/local/notificationTypes';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { EventRewards } from '../../EventRewards';
import type { CasualGameEvent, CasualGameEventType } from '../models/CasualGameEvent';
import { CasualGameStatus } from '../models/gameData';
import { CasualGameEventState } from '../models/CasualGameEventState';
import { EventPage } from './EventPage';
import { PuzzlePaymentType, type PricingInfo } from './puzzlePrices';
import { PuzzleSales } from './PuzzleSales';
import { eventIdOf } from './WheelNotices';
import '../texts/wheelTexts';

const { BonusForSale, UnlockForSale } = CasualGameEventState;

/** Shows casual game events: their page, what the app says of them, what they cost and what they give. */
export class CasualGameEventUIStore extends InjectableBase {
  /** Games whose page has shown its introduction. */
  @serialisable(raw()) @observable accessor seenFTUE: readonly CasualGameEventType[] = [];
  /** A puzzle is solved, and its page may be about to show an ad. */
  @observable accessor waitingForInterstitial = false;

  private readonly page = new EventPage(this);
  private readonly sales = new PuzzleSales(this);
  private readonly rewards = new EventRewards<CasualGameEvent>({
    type: ChallengeType.CasualGameEvent,
    title: () => loc('lrm3_casual_game_event_challenge_completed'),
    popupOf: ({ id }) => ({ uniqueKey: `casualGameEventCompletionDialog_${id}`, immediate: true }),
  });

  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly casualGameEventStore = inject(DomainStoreTypes.CasualGameEvent),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly watchToEarnUIStore = inject(ScreenStoreTypes.WatchToEarn),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly deepLinkStore = inject(ScreenStoreTypes.DeepLink),
  ) {
    super(ScreenStoreTypes.CasualGameEvent);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'ChallengeProgress',
      () => (this.waitingForInterstitial ? [] : this.casualGameEventStore.currentChallenges.filter(this.isDue)),
      this.queueCompletionDialogs,
    );
  }

  override forgetPlayer(): void {
    this.rewards.forgetPlayer();
    this.sales.forgetPlayer();
    this.setWaitingForInterstitial(false);
  }

  // Showing an event

  /** Answers whether the player goes on to play. */
  async showInfoDialog(event: CasualGameEvent, cameFromWebview = false, timeout?: number): Promise<boolean> {
    event.challengeModel.markSeen();
    this.casualGameEventStore.sendCasualGameEventInboxMessage(event);
    if (!this.casualGameEventStore.isRNDialogEnabled) return this.showWebViewDialog(event, timeout);
    return this.showRNDialog(event, cameFromWebview);
  }

  async showRNDialog(event: CasualGameEvent, cameFromWebview: boolean): Promise<boolean> {
    if (!this.casualGameEventStore.isRNDialogEnabled) return false;
    const isSamePlayer = samePlayer();
    const { CasualGameEventInfoDialog } = await loadedWithTexts(import('../dialogs/CasualGameEventInfoDialog'));
    if (!isSamePlayer()) return false;
    const dialog = this.dialogUIStore.show<boolean>(() => (
      <CasualGameEventInfoDialog
        challenge={event}
        cameFromWebview={cameFromWebview}
        onCTAPress={() => dialog.setResult(true)}
        onClosePress={() => dialog.setResult(false)}
        inventoryBarType={this.dialogInventoryBarType(event)}
      />
    ));
    await dialog.whenDismissed;
    return dialog.result === true;
  }

  /** Each event introduces itself once. */
  get shouldShowIntroDialog(): boolean {
    const { currentNewChallenges, isEnabled } = this.casualGameEventStore;
    return this.initialized && isEnabled && currentNewChallenges.length > 0;
  }

  /** Settles when the player has left the event. */
  async showIntroDialog(): Promise<void> {
    const [event] = this.casualGameEventStore.currentNewChallenges;
    const seconds = this.configStore.getNumber('CasualGameEventsAutoPopDialogTimeoutInSec');
    if (event) await this.showInfoDialog(event, false, seconds * kSecondInMillis);
    await this.page.whenGone;
  }

  readonly showWebViewGame = (event: CasualGameEvent, timeout?: number) => this.page.showWebview(event, true, timeout);
  readonly showWebViewDialog = (event: CasualGameEvent, timeout?: number) =>
    this.page.showWebview(event, false, timeout);
  readonly showWebview = this.page.showWebview;
  readonly getChallengeURL = this.page.getChallengeURL;

  markSeenFTUE({ eventType }: CasualGameEvent): void {
    runInAction(() => (this.seenFTUE = [...new Set([...this.seenFTUE, eventType])]));
  }
  hasSeenFTUE = ({ eventType }: CasualGameEvent): boolean => this.seenFTUE.includes(eventType);

  // What the next puzzles cost

  startPurchaseFlow = (event: CasualGameEvent): Promise<boolean> => this.sales.start(event);

  canUnlockPuzzleSet(event: CasualGameEvent): boolean {
    const state = this.casualGameEventStore.casualGameEventState(event);
    return state === UnlockForSale || state === BonusForSale;
  }

  get isWatchToEarnEnabled(): boolean {
    const { temporarilyBlockFeatureSpecificW2E, validSurfacingPoints } = this.watchToEarnUIStore;
    return validSurfacingPoints.has('CasualGameEvent') && !temporarilyBlockFeatureSpecificW2E;
  }

  /** Nothing where no price can be had. */
  pricingInfo(event: CasualGameEvent): PricingInfo | undefined {
    const price = this.scheduledPrice(event) ?? { type: PuzzlePaymentType.WatchToEarn };
    const isFilm = price.type === PuzzlePaymentType.WatchToEarn;
    return isFilm && !this.isWatchToEarnEnabled ? this.casualGameEventStore.backUpW2EPricingInfo : price;
  }

  private scheduledPrice(event: CasualGameEvent): PricingInfo | undefined {
    const { advancePuzzlePricingSchedule, bonusPuzzlePricingSchedule, ivraPuzzleConfig } = this.casualGameEventStore;
    if (event.isCompleted) {
      const sets = Math.ceil(
        this.currentPhaseNumBonusPuzzlePurchased(event) / ivraPuzzleConfig.bonusSetDifficulty.length,
      );
      return bonusPuzzlePricingSchedule[sets] ?? bonusPuzzlePricingSchedule.at(-1);
    }
    return advancePuzzlePricingSchedule[Math.ceil(event.currentPuzzleNumber / ivraPuzzleConfig.puzzlesPerPhase) - 1];
  }

  /** Puzzles that were bought since the last free set. */
  currentPhaseNumBonusPuzzlePurchased({ goal, puzzles }: CasualGameEvent): number {
    const lastFree = puzzles.findLastIndex(({ paidToUnlock }, index) => index < goal || !paidToUnlock);
    return puzzles.length > goal ? puzzles.length - 1 - lastFree : 0;
  }

  dialogInventoryBarType(event: CasualGameEvent): InventoryBarType {
    const isForCoins = this.canUnlockPuzzleSet(event) && this.pricingInfo(event)?.type === PuzzlePaymentType.Coin;
    return isForCoins ? InventoryBarType.CoinsOnly : InventoryBarType.None;
  }

  // Bonus sets

  /** Its place in its set, from 1. */
  displayedBonusNumber({ currentBonusPuzzleNumber }: CasualGameEvent): number {
    const { numBonusPuzzlesPerSet } = this.casualGameEventStore;
    return (currentBonusPuzzleNumber || 1) % numBonusPuzzlesPerSet || numBonusPuzzlesPerSet;
  }

  bonusMessage(event: CasualGameEvent): string {
    const { currentPuzzle, localizedData: texts, numberAvailablePuzzles: count } = event;
    const number = this.displayedBonusNumber(event);
    if (!currentPuzzle) return '';
    if (currentPuzzle.status === CasualGameStatus.Complete) return texts.message_bonus_puzzles ?? '';
    if (currentPuzzle.status === CasualGameStatus.InProgress)
      return sprintf(texts.message_bonus_puzzle_in_progress ?? '', number);
    if (!currentPuzzle.paidToUnlock) return texts.message_free_bonus_available ?? '';
    return count === 1
      ? sprintf(texts.message_single_available_bonus_puzzle ?? '', number)
      : sprintf(texts.message_multiple_available_bonus_puzzles ?? '', number, number + count - 1);
  }

  introCtaBonusText(event: CasualGameEvent): string {
    const { currentPuzzle, localizedData } = event;
    const { cta_text_bonus, cta_text_bonus_in_progress } = localizedData.web_view ?? {};
    const texts = { new: cta_text_bonus, inProgress: cta_text_bonus_in_progress, complete: '' };
    return sprintf(texts[currentPuzzle?.status ?? 'complete'] ?? '', this.displayedBonusNumber(event));
  }

  cellMessageText(event: CasualGameEvent): string {
    if (this.casualGameEventStore.isInBonusState(event)) return this.bonusMessage(event);
    return this.casualGameEventStore.isAdvancePurchaseEnabled ? event.messageWithAdvancing : event.message;
  }

  // What there is to win

  private readonly isDue = (event: CasualGameEvent): boolean =>
    event.challengeModel.rewards.claimables.length > 0 && this.rewards.isDue(event);

  queueCompletionDialogs = (events: readonly CasualGameEvent[]): void => {
    if (this.waitingForInterstitial) return;
    for (const event of events.filter(this.isDue)) void this.rewards.queue(event);
  };

  setWaitingForInterstitial(isWaiting: boolean): void {
    runInAction(() => (this.waitingForInterstitial = isWaiting));
  }
  showInterstitialAdCompleted(): void {
    this.setWaitingForInterstitial(false);
  }

  // Notices

  /** The Events tab takes the link and opens the event. */
  private readonly openFromNotice = ({ contentIdentifier }: LocalNotificationIdentifier): Promise<void> =>
    this.deepLinkStore.handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.CasualGame,
      qv_content_identifier: String(eventIdOf(contentIdentifier)),
    });

  private noticeOf(text: () => string): LocalNotificationConfig {
    return { action: this.openFromNotice, info: () => ({ message: text() }) };
  }
  readonly casualGamePuzzleAvailableNotificationConfig = this.noticeOf(() =>
    sprintf(
      loc('casual_game_puzzle_available_notification'),
      this.casualGameEventStore.ivraPuzzleConfig.puzzlesPerPhase,
    ),
  );
  readonly casualGameBonusPuzzleAvailableNotificationConfig = this.noticeOf(() =>
    sprintf(loc('casual_game_bonus_puzzle_available_notification'), this.casualGameEventStore.numBonusPuzzlesPerSet),
  );
  readonly casualGameEndingSoonNotificationConfig = this.noticeOf(() => loc('casual_game_ending_soon_notification'));

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    const { EndingSoon, FreeBonusPuzzle, FreePuzzle } = CasualGameLocalNotificationType;
    if (type === FreePuzzle) return this.casualGamePuzzleAvailableNotificationConfig;
    if (type === FreeBonusPuzzle) return this.casualGameBonusPuzzleAvailableNotificationConfig;
    return type === EndingSoon ? this.casualGameEndingSoonNotificationConfig : null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CasualGameEventUIStore: CasualGameEventUIStore;
  }
}
