import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { kNavigationPropsKeyMinigameEvent } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameBoardTile } from '../board/MinigameBoardTile';
import { MinigameEventsFlipType } from '../board/MinigameEventsFlipType';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFTUEStageMemoryMatch, BoardFTUEStageWordFlip } from '../firstUseStages';
import { BoardEnds } from './BoardEnds';
import { BoardGuide } from './BoardGuide';
import { preloadBoardTileImages } from './preloadBoardTileImages';
import { trackWordFlip } from './trackWordFlip';

const loadDialogs = () => loadedWithTexts(import('../dialogs/boardDialogs'));

/** Players who wait for the server are told so after a moment, and wait no longer than this. */
const kUntilSpinner = 2 * kSecondInMillis;
const kLongestFlush = 6 * kSecondInMillis;

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);
const boards = () => DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
const around = () => DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);

const isSameChallenge = (a: MinigameEvent | undefined, b: MinigameEvent | undefined): boolean =>
  a?.challengeModel === b?.challengeModel;

/** One visit to an event's board: from the first look to the way back. */
export class BoardVisit {
  /** Tours of first boards come with these steps. */
  @observable accessor boardFTUEStageWordFlip: BoardFTUEStageWordFlip = BoardFTUEStageWordFlip.NotInFTUE;
  @observable accessor boardFTUEStageMemoryMatch: BoardFTUEStageMemoryMatch = BoardFTUEStageMemoryMatch.NotInFTUE;
  /** The pairs are found: everybody sees what else lay there. */
  @observable accessor shouldFlipRemainingTiles = false;
  /** The board that was given up falls apart. The next one comes under the dialog that tells of it. */
  @observable accessor givenUpId: MinigameEventsGameModel['id'] | undefined;
  @observable accessor showOutOfHeartsBanner = false;
  @observable accessor shouldShowLoading = false;
  @observable accessor loadingText: string | undefined;
  isHere = true;

  private readonly ends = new BoardEnds(this);
  private readonly guide = new BoardGuide(this);
  readonly afterBanner = this.ends.afterBanner;
  /** It stays on screen while the server's next one is on its way. */
  private readonly firstBoard: MinigameEventsGameModel | undefined;
  /** The visit ends with it: the next stage's board may be there before the player has heard of their win. */
  @observableRef private accessor wonBoard: MinigameEventsGameModel | undefined;

  constructor(
    readonly challengeId: number,
    private readonly source: string,
  ) {
    this.firstBoard = boards().minigameBoardData.get(challengeId);
  }

  /** The same view as long as the challenge is the same. */
  @computed({ equals: isSameChallenge }) get event(): MinigameEvent | undefined {
    return events().getMinigameEvent(this.challengeId);
  }
  get board(): MinigameEventsGameModel | undefined {
    return this.wonBoard ?? this.latestBoard ?? this.firstBoard;
  }
  get shouldDropTiles(): boolean {
    return this.givenUpId !== undefined && this.board?.id === this.givenUpId;
  }
  private get latestBoard(): MinigameEventsGameModel | undefined {
    return boards().minigameBoardData.get(this.challengeId);
  }

  // Coming and going

  /** Answers what ends the visit. */
  readonly enter = (): (() => void) => {
    const { board, event } = this;
    if (!board?.board.length || !event) {
      this.returnToLandingPage();
      return () => {};
    }
    this.isHere = true;
    const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
    eventEmitterService.addListener(AppEvents.MinigameEventsAutoPlayCheat, this.handleAutoPlayCheat);
    eventEmitterService.addListener(AppEvents.MinigameOnErrorGameResync, this.handleOnMinigameErrorGameResync);
    preloadBoardTileImages(event);
    if (!DependencyContainer.get(DomainStoreTypes.Economy).hasNoAds) {
      nativeModule<RNAdsBridge>('RNAdsBridge')?.precacheAd?.();
    }
    const { eventIdAndStageForTaxonomy: stage, resourceAmount } = event;
    MinigameEventsTaxonomy.trackContinueMinigame(board, this.source, resourceAmount, stage);
    MinigameEventsTaxonomy.trackMinigameOpenStage(board, stage);
    DependencyContainer.get(ScreenStoreTypes.MinigameEvents).setLastShownScreen(this.challengeId);
    void this.begin();
    return () => {
      this.isHere = false;
      this.guide.end();
      eventEmitterService.removeListener(AppEvents.MinigameEventsAutoPlayCheat, this.handleAutoPlayCheat);
      eventEmitterService.removeListener(AppEvents.MinigameOnErrorGameResync, this.handleOnMinigameErrorGameResync);
      void boards().flushPendingMovesToHubixIfNecessary(this.challengeId);
      around().freeBoard();
      // What calls the player back depends on their last move.
      if (isAndroid()) void DependencyContainer.get(ScreenStoreTypes.MinigameEvents).tryScheduleNotifications();
    };
  };

  /** The player may have paid for a lost board to go on, and the app was closed before the answer came. */
  private async begin(): Promise<void> {
    const fetch = () => boards().fetchBoardForMinigameEventId(this.challengeId);
    const isUnsure = this.board?.isLost && !boards().hasFetchedBoard(this.challengeId);
    if (isUnsure) await this.withSpinner(promiseWithTimeout(fetch(), kLongestFlush));
    const { board } = this;
    if (!this.isHere || !board) return;
    if (board.isWinning) void this.ends.triggerCompleteStageFlow(this.keepWon(board), false);
    else if (board.isLost) void this.ends.decide();
    else {
      // Another device may have played on.
      if (!isUnsure) void fetch();
      void this.guide.begin();
    }
  }

  readonly returnToLandingPage = (): void => {
    // What waits for something ends here, while the screen still moves away.
    this.isHere = false;
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const { MinigameEventsLanding } = NavigationRouteName;
    if (navigationService.previousRoute === MinigameEventsLanding) return navigationService.navigateBack();
    navigationService.navigateToRoot();
    const params = { [kNavigationPropsKeyMinigameEvent]: this.event ?? { challengeId: this.challengeId } };
    return void navigationService.navigate({ routeName: MinigameEventsLanding, params });
  };

  /** What stands over the board must not stay over the event's page. The server's board is there by the next visit. */
  private readonly handleOnMinigameErrorGameResync = (): void => {
    void DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    this.returnToLandingPage();
  };

  private get canLeave(): boolean {
    const { TapLetter } = BoardFTUEStageWordFlip;
    if (this.boardFTUEStageWordFlip === TapLetter && this.event?.hasResource) return false;
    if (this.boardFTUEStageMemoryMatch <= BoardFTUEStageMemoryMatch.BoardFive) return false;
    return !this.board?.isWinning && !around().isShowingAd;
  }

  readonly handleBackPress = (): void => {
    if (!this.canLeave) return;
    void DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    this.returnToLandingPage();
  };

  private keepWon(board: MinigameEventsGameModel): MinigameEventsGameModel {
    runInAction(() => (this.wonBoard = board));
    return board;
  }

  // Turning tiles over

  /** Called when a tile stands on its edge, or at once where it cannot turn. */
  readonly onPressedTile = (tile: MinigameBoardTile): void => {
    const { board, event } = this;
    if (!board || !event) return;
    const hadTurn = board.releaseFlip(tile);
    if (!tile.flipped && event.isWordFlip && event.resourceAmount <= 0) {
      trackWordFlip(board, event, tile, true);
      // The last flip is still turning its tile.
      if (!board.isTurning) void this.explainMissingFlips(event);
      return;
    }
    // A tile that could not begin to turn must not overtake those that still do.
    const isResting = board.isTurning || around().isLockedAnimationState;
    if (event.isExpired || (!hadTurn && isResting)) return;
    const flipType = board.flipTile(tile);
    if (flipType === MinigameEventsFlipType.RejectFlip) return;
    if (event.isWordFlip) trackWordFlip(board, event, tile, false);
    else MinigameEventsTaxonomy.trackTileFlipMemoryMatch(board, tile, event.eventIdAndStageForTaxonomy);
    // A flip may win and lose at once: then it has won.
    if (board.isWinning || board.isLosing) this.guide.end();
    if (board.isWinning) void this.ends.win(this.keepWon(board), tile);
    else if (board.isLosing) void this.ends.lose(board);
    else {
      this.guide.afterFlip();
      void boards().flushPendingMovesToHubixIfNecessary(this.challengeId);
      this.showFlipInterstitial(board, event, flipType);
    }
  };

  /** An ad may come after each flip of a word hunt, and after each pair that the player has found. */
  private showFlipInterstitial(
    board: MinigameEventsGameModel,
    event: MinigameEvent,
    flipType: MinigameEventsFlipType,
  ): void {
    const isPair = event.isMemoryMatch && flipType === MinigameEventsFlipType.WordCompletionFlip;
    if (event.isMemoryMatch && !isPair) return;
    const onLoading = (isLoading: boolean) =>
      this.showLoadingSpinner(isLoading, isLoading ? loc('minigame_events_board_ad_loading') : undefined);
    void around().showFlipInterstitialIfRequired(
      board,
      event,
      isPair,
      this.boardFTUEStageWordFlip,
      flipType,
      onLoading,
    );
  }

  // Without flips

  private async explainMissingFlips(event: MinigameEvent): Promise<void> {
    const isFirstUse = this.boardFTUEStageWordFlip !== BoardFTUEStageWordFlip.NotInFTUE;
    if (!isFirstUse && around().isAtuxPostFlipEnabled && (await around().showATUX(event))) return;
    if (!isFirstUse && this.canFillMeter(event)) void this.showOutOfResourceDialog();
    else this.showResourceTooltip();
  }
  /** The tour goes on with more flips, and there are some to be had. */
  get mustFillMeter(): boolean {
    const { boardFTUEStageWordFlip: stage, event } = this;
    return stage === BoardFTUEStageWordFlip.FreePlay && event?.hasResource === false && this.canFillMeter(event);
  }
  private canFillMeter(event: MinigameEvent): boolean {
    return events().isBuythroughEnabled(event) && events().isBoardBuythroughEnabled(event.eventType);
  }

  readonly showOutOfResourceDialog = async (): Promise<void> => {
    const { event } = this;
    const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
    if (!event || dialogs.isShowingDialog) return;
    if (!this.canFillMeter(event)) return this.showResourceTooltip();
    const { showOutOfResources } = await loadDialogs();
    if (this.isHere && !dialogs.isShowingDialog) showOutOfResources(event);
  };

  readonly showResourceTooltip = this.guide.showResourceTooltip;

  readonly showMemoryMatchPreGameDialog = async (): Promise<void> => {
    const { board, event } = this;
    const { showPreGameTiles } = await loadDialogs();
    const { onMemoryMatchPreGameDialogContinuePressed: onContinuePressed } = this.guide;
    if (this.isHere && event && board) showPreGameTiles({ event, game: board, onContinuePressed });
  };

  // The tour of a first board

  get ftueHandAtIndex(): number {
    return this.guide.ftueHandAtIndex;
  }
  readonly updateBoardFTUEStageWordFlip = action((stage: BoardFTUEStageWordFlip): void => {
    this.boardFTUEStageWordFlip = stage;
    this.restTiles(stage === BoardFTUEStageWordFlip.WordListOne || stage === BoardFTUEStageWordFlip.Resource);
  });
  readonly updateBoardFTUEStageMemoryMatch = action((stage: BoardFTUEStageMemoryMatch): void => {
    this.boardFTUEStageMemoryMatch = stage;
    this.restTiles(stage === BoardFTUEStageMemoryMatch.BoardFour);
  });
  private restTiles(areResting: boolean): void {
    if (areResting) around().lock('tour');
    else around().unlock('tour');
  }

  // Waiting for the server

  @action showLoadingSpinner(isShown: boolean, text?: string): void {
    this.shouldShowLoading = isShown;
    this.loadingText = text;
  }

  /** Settles in any case, after some seconds at the latest. */
  async withSpinner<Value>(promise: Promise<Value>, delay = kUntilSpinner): Promise<Value> {
    const timer = setTimeout(() => this.showLoadingSpinner(true), delay);
    try {
      return await promise;
    } finally {
      clearTimeout(timer);
      this.showLoadingSpinner(false);
    }
  }

  /** Brings the last moves of a board to the server. */
  async forceFlushMovesAndWaitForComplete(board: MinigameEventsGameModel): Promise<void> {
    void boards().flushPendingMovesToHubixIfNecessary(this.challengeId, true);
    await comesTrue(() => board.numberOfPendingMoves === 0 || this.latestBoard !== board, kLongestFlush);
  }

  /** For developers: turns over everything that counts. */
  private readonly handleAutoPlayCheat = async (isSparksOnly: boolean): Promise<void> => {
    const { board, event } = this;
    if (!board || !event) return;
    const isTarget = ({ letter, sparkType }: MinigameBoardTile) => Boolean(isSparksOnly ? sparkType : letter);
    const targets = board.board.filter(isTarget);
    const missing = targets.length - event.resourceAmount;
    if (missing > 0) await events().debugGrantResources(this.challengeId, missing);
    for (const tile of targets) this.onPressedTile(tile);
  };
}
