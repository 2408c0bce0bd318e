/*
 * Brings a flash ladder to the player's attention outside its own page: an introduction on home, a
 * local notice and a count of finished scores. init hands follow three pairs of a derived value
 * and an action, so a change of store state drives each of them. The introduction passes through
 * the popup queue, and its condition is asked again at each stage, since route and event can
 * change in between. lastDisplayedSequenceId ties these stages together: it is written just before
 * the dialog opens, which makes the condition false until an event with another id comes.
 */
import { compareStructural, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { GameUIState } from '@/core/bridge/GameUIState';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import type { GameModel } from '@/features/games';
import { DeepLinkAction, DeepLinkGame } from '@/shell/links/vocabulary/deepLinkNames';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { isBeginner } from '../home/homeRules';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { FlashNotice } from './FlashNotice';
import { renderFlashNotice } from './renderFlashNotice';

/** How players come to games on the ladders of a few days. Each of these events introduces itself once. */
export class FlashSoloChallengeUIStore extends SoloChallengeUIStore {
  /** The event that has introduced itself last. */
  @serialisable() @observable accessor lastDisplayedSequenceId = 0;
  private readonly notice: FlashNotice;

  constructor() {
    super(ScreenStoreTypes.FlashSoloChallenge, inject(DomainStoreTypes.FlashSoloChallenge));
    // The notice reads the ladders from the same store as this class, and that field can be used
    // only once super has returned.
    this.notice = new FlashNotice(this.soloChallengeStore);
  }

  override async init(): Promise<void> {
    await super.init();
    // Compared by content: if due is worked out again with the same values, the notice is not
    // scheduled anew.
    this.follow(
      'notice',
      () => this.notice.due,
      due => this.notice.schedule(due),
      { equals: compareStructural },
    );
    const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
    // A request to reschedule can come while due stays the same, which the watch above would not
    // notice, so schedule is called directly and without a value.
    eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => this.notice.schedule());
    this.follow('introduction', () => this.isIntroductionDue, this.introduce);
    this.follow('EOG', () => this.finishedGameOnBoard, this.countScore);
  }

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.notice.forgetPlayer();
  }

  get multipleSoloChallengeOptimization() {
    // Before init is through there is no experiment to ask. The null becomes false in the dialog's
    // condition.
    if (!this.initialized) return null;
    return DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(
      WarmLaunchOptimizations.MultipleSoloChallenge,
    );
  }

  private get sequence(): SoloChallengeSequence | null {
    return this.soloChallengeStore.currentChallengeSequence;
  }

  // The introduction on home

  get shouldShowFlashSoloChallengeAvailableDialog(): boolean {
    const isOn = this.multipleSoloChallengeOptimization?.getVariable('event_start_dialog') ?? false;
    // Ids are compared for being different, not for their order: with 7 stored, event 7 stays
    // quiet and event 8 is introduced.
    return isOn && this.sequence !== null && this.sequence.challengeModel.id !== this.lastDisplayedSequenceId;
  }

  /** Only players who look at home hear of it, and no newcomers. */
  private get isIntroductionDue(): boolean {
    const isFree = DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.GameList;
    return isFree && this.shouldShowFlashSoloChallengeAvailableDialog && !isBeginner();
  }

  /**
   * An arrow field, so that it keeps its this when init passes it on. It also runs when the
   * condition falls back to false, and then has nothing to do.
   */
  private readonly introduce = (isDue: boolean): void => {
    if (!isDue) return;
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      uniqueKey: 'FlashSoloChallengeAvailable',
      group: PopupGroup.News,
      // The popup may wait in the queue while the player leaves home or the event ends, so the
      // condition is read again when its turn comes.
      show: () => (this.isIntroductionDue ? this.showFlashSoloChallengeAvailableDialog() : undefined),
      endsWithShow: true,
    });
  };

  /** Once for each event, also if it is asked for again. */
  async showFlashSoloChallengeAvailableDialog(): Promise<void> {
    // Kept from before the await, to be compared with the sequence that is current after it.
    const { sequence } = this;
    if (!sequence || !this.shouldShowFlashSoloChallengeAvailableDialog) return;
    const dialogs = await loadedAtHome(import('./FlashSoloChallengeAvailableDialog'));
    // The event may be over by now, or the player gone.
    if (!dialogs || this.sequence !== sequence) return;
    // Stored before the dialog is awaited, so a second call while it is open stops at the check
    // above. The code after an await is outside any action, hence runInAction.
    runInAction(() => (this.lastDisplayedSequenceId = sequence.challengeModel.id));
    await dialogs.showFlashLadder(this, sequence);
  }

  debugResetLastDisplayedSequence(): void {
    runInAction(() => (this.lastDisplayedSequenceId = 0));
  }

  // The notice of the next event

  override getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    if (type !== SoloChallengeNotificationType.FlashSoloChallengeAvailable) return null;
    return {
      // Runs when the notice is drawn, so it shows the ladder that is current then and not the one
      // from when the config was asked for.
      renderInlineContent: () => renderFlashNotice(this),
      action: () =>
        DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
          qv_action: DeepLinkAction.Open,
          qv_game: DeepLinkGame.FlashSoloChallenge,
          qv_user_authentication_not_required: true,
          qv_wait_for_optimizations: true,
        }),
    };
  }

  /** In ten seconds, for the developers' menu. */
  debugScheduleFlashSoloChallengeUpsellNotification(): void {
    this.notice.tryOut();
  }

  // Scores

  /** The board shows how a game of these ladders has ended. */
  private get finishedGameOnBoard(): GameModel | undefined {
    const { attachedGame: game, gameUIState } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const isOver = gameUIState?.gameState === GameUIState.EOG && game?.isSoloSeries && game.isGameOver;
    // A game that belongs to another ladder has no challenge in this sequence and gives undefined.
    // Returning the game itself, not a flag, lets the watch tell one finished game from the next.
    return isOver && this.sequence?.getChallengeForGame(game) ? game : undefined;
  }

  private readonly countScore = (game: GameModel | undefined): void => {
    if (game && this.sequence)
      SoloChallengeTaxonomy.trackFlashSoloChallengeScore(game, this.sequence.challengeModel.id);
  };
}

/**
 * Adds the class to the container's types by declaration merging. It has no effect at run time:
 * registerFlashLadder does the binding.
 */
declare module '@/core/container/Token' {
  interface Bound {
    FlashSoloChallengeUIStore: FlashSoloChallengeUIStore;
  }
}
