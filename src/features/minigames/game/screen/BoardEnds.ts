/*
 * Carries a board from its last move to the way out of the visit. A win sends the moves,
 * celebrates, then shows rewards, boxes and a collection offer; a loss leads through the banner to
 * a choice between recovering and giving up. All state that the screen shows lives on the shared
 * BoardVisit and is changed inside runInAction. The player may leave during a wait, so most steps
 * ask visit.isHere again before they go on.
 */
import { runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameBoardTile } from '../board/MinigameBoardTile';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { kTileBloopDelay } from '../board/tileTimings';
import type { BoardVisit } from './BoardVisit';
import { offerCollection } from './offerCollection';
import { openStageBoxes } from './openStageBoxes';

const loadDialogs = () => loadedWithTexts(import('../dialogs/boardDialogs'));

/** The last word is celebrated on the board first. */
const kAfterWord = 1600;
const kAfterPairs = kSecondInMillis;
/** The player waits no longer for the server before they see what they have won. */
const kLongestWait = 6 * kSecondInMillis;
/**
 * Longer than withSpinner's usual two seconds, so a slow inventory shows the spinner for about its
 * last second.
 */
const kUntilInventory = 3 * kSecondInMillis;
const kUntilRecoverySpinner = 1500;
const kBeforeFall = kSecondInMillis;
const kFall = 2 * kSecondInMillis;
/**
 * These come on top of the first try, so fetchNextBoard asks up to four times.
 */
const kRetries = 3;

const boards = () => DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
const around = () => DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
/**
 * The promise is dropped, so no step waits for a sound to finish.
 */
const play = (sound: (typeof Sound)[keyof typeof Sound]) =>
  void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);

/** The next board of pairs shows what lies on it. */
const resetSeenPreGameDialog = () =>
  DependencyContainer.get(ScreenStoreTypes.MinigameEvents).firstUses.resetSeenPreGameDialog();

/** How boards end: won, gone on with for coins, or given up. */
export class BoardEnds {
  /**
   * BoardVisit creates this in a field initializer, before its own constructor body has run, so
   * the visit may only be stored here and not read yet.
   */
  constructor(private readonly visit: BoardVisit) {}

  // Won

  async win(board: MinigameEventsGameModel, tile: MinigameBoardTile): Promise<void> {
    const { visit } = this;
    // Sending starts before the celebration and runs beside it, so the player waits for the longer
    // of the two and not for their sum. The timeout ends only the waiting: flush itself carries on
    // and still tracks the board.
    const isSent = visit.withSpinner(promiseWithTimeout(this.flush(board), kLongestWait));
    if (board.isWordHunt) {
      // The first found word through the last tile sets the length of the pause: five letters give
      // 5 * kTileBloopDelay + 1600 ms. Without a match only the 1600 ms remain.
      const found = board.getTileWordAssociations(tile.index)?.find(({ word }) => word in board.wordsFound);
      await Promise.all([isSent, TimeUtils.sleep((found?.word.length ?? 0) * kTileBloopDelay + kAfterWord)]);
    } else {
      await isSent;
      if (!visit.isHere) return;
      resetSeenPreGameDialog();
      runInAction(() => (visit.shouldFlipRemainingTiles = true));
      play(Sound.MinigameEventsFlipEmpty);
      await TimeUtils.sleep(kAfterPairs);
    }
    await this.triggerCompleteStageFlow(board);
  }

  private async flush(board: MinigameEventsGameModel): Promise<void> {
    // The moves go first, so that the counts tracked below are read after the server has had its
    // chance to answer.
    await this.visit.forceFlushMovesAndWaitForComplete(board);
    this.trackBoardComplete(board, true);
    const { event } = this.visit;
    // Stages count from zero: with three stageGameIds, stage 2 is the last and completes the event
    // as well.
    if (event && board.stage === event.stageGameIds.length - 1) {
      MinigameEventsTaxonomy.trackEventComplete(board, event.eventIdAndStageForTaxonomy, event.resourceAmount);
    }
  }

  /** The rewards, and then the event's page. */
  async triggerCompleteStageFlow(board: MinigameEventsGameModel, shouldOfferAd = true): Promise<void> {
    // Also the entry for a board that was already won when the visit began; BoardVisit then passes
    // false and no ad is offered.
    const { visit } = this;
    const { showWinDialog } = await loadDialogs();
    // Read once and kept, so that the dialog, the ad, the boxes and the offer all speak of the
    // same event.
    const { event } = visit;
    if (!visit.isHere || !event) return;
    // The event may have gone on to the next stage by now.
    await showWinDialog({ game: board, minigameEvent: event, stageComplete: board.stage }).whenDismissed;
    // Set only after the dialog is gone. A visit that ended before the dialog could open leaves
    // the win unseen.
    runInAction(() => (board.isWinSeen = true));
    if (visit.isHere && shouldOfferAd) await around().showPostGameInterstitialIfRequired(board, event, true);
    // With the inventory a box announces itself: not over the board's last word.
    const inventory = DependencyContainer.get(DomainStoreTypes.Economy).fetchCurrentUserInventory();
    await visit.withSpinner(promiseWithTimeout(inventory, kUntilInventory));
    // Passed on as a function, so that offerCollection can ask for the current answer and not the
    // one from before its own waits.
    const isHere = () => visit.isHere;
    if (isHere()) await openStageBoxes(event, board.stage);
    // A truthy answer from offerCollection leaves the player where the offer has taken them. The
    // last isHere is asked after the offer, since the player may have left meanwhile.
    if (isHere() && !(await offerCollection(event, board.stage, isHere)) && isHere()) visit.returnToLandingPage();
  }

  // Lost

  async lose(board: MinigameEventsGameModel): Promise<void> {
    const { visit } = this;
    // By the end of this wait the visit may show another board or one that is no longer lost, so
    // the next line looks at visit.board and not at the board passed in.
    await visit.withSpinner(visit.forceFlushMovesAndWaitForComplete(board));
    if (visit.isHere && visit.board?.isLost) runInAction(() => (visit.showOutOfHeartsBanner = true));
  }

  /** The banner has told of it. */
  readonly afterBanner = async (): Promise<void> => {
    const { visit } = this;
    const { board, event } = visit;
    if (!visit.isHere || !board || !event) return;
    await around().showPostGameInterstitialIfRequired(board, event, false);
    // The banner stays until decide settles, which is when the choice is open and not when it is
    // answered. Without the wait the bare board would show while the dialogs load.
    await this.decide();
    runInAction(() => (visit.showOutOfHeartsBanner = false));
  };

  /** Settles when the player sees what there is to choose. */
  async decide(): Promise<void> {
    // Callers may come here late or more than once: a visit that is over, or a board that has been
    // recovered, makes this do nothing.
    if (!this.visit.isHere || !this.visit.board?.isLost) return;
    if (boards().isGameRecoveryEnabled(this.visit.challengeId)) await this.showLastChanceDialog();
    else void this.onGiveUpPressed();
  }

  private async showLastChanceDialog(): Promise<void> {
    const { visit } = this;
    const { showLastChance } = await loadDialogs();
    const { board, event } = visit;
    // Loading the dialogs took time, so the board is read afterwards and must still be lost.
    if (!visit.isHere || !board?.isLost || !event) return;
    if (board.isWordHunt) MinigameEventsTaxonomy.trackViewBombRecoveryDialog(board, ...this.countsOf(board));
    else MinigameEventsTaxonomy.trackViewExtraTurnsDialog(board, event.eventIdAndStageForTaxonomy);
    const dialog = showLastChance({
      minigameEvent: event,
      game: board,
      stillToFind: board.isWordHunt ? totalUnflippedLetters(board) : board.memoryMatchPairsLeftToFind,
      onContinuePressed: () => void this.onContinuePressed(),
      onGiveUpPressed: () => void this.onGiveUpPressed(),
    });
    // An undefined result means that the dialog closed without an answer.
    void dialog.whenDismissed.then(() => void (dialog.result === undefined && this.askAgain()));
  }

  /** Something else has closed the choice: the coin store, a link. It comes back with the player. */
  private async askAgain(): Promise<void> {
    const { visit } = this;
    const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const isBack = () =>
      !dialogs.isShowingDialog && navigationService.currentRoute === NavigationRouteName.MinigameEventsGame;
    // A missing event also ends the wait, because undefined !== false. The decide that follows
    // then stops by itself if this visit is over, even when the same route is open again for a
    // later one.
    await when(() => isBack() || visit.event?.isExpired !== false);
    if (!visit.event?.isExpired) await this.decide();
  }

  private async onContinuePressed(): Promise<void> {
    const { visit } = this;
    const isOn = await visit.withSpinner(boards().handlePlayerRecover(visit.challengeId), kUntilRecoverySpinner);
    const { board, event } = visit;
    if (!board || !event) return;
    // The choice opens again after a failed recovery, but only if the board is still lost.
    if (!isOn) return this.decide();
    if (board.isWordHunt) MinigameEventsTaxonomy.trackPurchaseBombRecovery(board, ...this.countsOf(board));
    else MinigameEventsTaxonomy.trackViewExtraTurnsPurchasedDialog(board, event.eventIdAndStageForTaxonomy);
  }

  // Given up

  readonly onGiveUpPressed = async (): Promise<void> => {
    const { visit } = this;
    const { board, event } = visit;
    if (!board || !event) return;
    // The server has to accept before anything falls; until then the board stays as it is.
    if (!(await visit.withSpinner(boards().handlePlayerGiveUp(visit.challengeId)))) {
      if (!visit.isHere) return;
      // Another choice would lead nowhere as long as the server cannot be reached.
      visit.returnToLandingPage();
      void showErrorDialog({ loggingTag: 'BoardEnds onGiveUpPressed' });
      return;
    }
    resetSeenPreGameDialog();
    this.trackBoardComplete(board, false);
    if (board.isWordHunt) MinigameEventsTaxonomy.trackViewBombExplosionDialog(board, ...this.countsOf(board));
    else MinigameEventsTaxonomy.trackViewMemoryMatchGameOverDialog(board, event.eventIdAndStageForTaxonomy);
    // Both change in one action, so the screen never shows the falling tiles with the banner still
    // over them. The id ties the fall to this board: once another board takes its place,
    // shouldDropTiles turns false.
    runInAction(() => {
      visit.showOutOfHeartsBanner = false;
      visit.givenUpId = board.id;
    });
    // The timer is not cleared when the visit ends, so it asks isHere when it fires. The sound
    // comes after one second, halfway through the two seconds slept below.
    setTimeout(() => visit.isHere && play(Sound.MemoryMatchTilesFall), kBeforeFall);
    await TimeUtils.sleep(kFall);
    if (!visit.isHere) return;
    const { showFailedStage } = await loadDialogs();
    // Fetching starts before the dialog opens, which uses the player's reading time. Boards of
    // pairs fetch nothing here and count as ready at once.
    const next = board.isWordHunt ? this.fetchNextBoard(board) : Promise.resolve(true);
    // Tells whether the fetch had settled by the time the dialog closed. It turns true for a
    // failed fetch too, and either way the player then goes back to the event's page.
    let hasCome = false;
    void next.then(() => (hasCome = true));
    const dialog = showFailedStage(event, board.stage);
    await dialog.whenDismissed;
    if (!visit.isHere) return;
    // A player who is quicker than the server stays and plays the new board.
    if (!hasCome && dialog.result && (await visit.withSpinner(next, 0))) return;
    if (visit.isHere) visit.returnToLandingPage();
  };

  /** Answers whether there is another one. */
  private async fetchNextBoard({ id }: MinigameEventsGameModel): Promise<boolean> {
    const { visit } = this;
    // Reads the store anew on each call, since every fetch may replace the board there.
    const newId = () => boards().minigameBoardData.get(visit.challengeId)?.id;
    // Tries at once, then up to three more times with a second before each. An unchanged id means
    // that the store still holds the board that was given up.
    for (let retry = 0; retry <= kRetries; retry += 1) {
      if (retry > 0) await TimeUtils.sleep(kSecondInMillis);
      // The next visit brings the board that is there by then.
      if (!visit.isHere) return false;
      await boards().fetchBoardForMinigameEventId(visit.challengeId, true);
      if (newId() !== id) return true;
    }
    const message = `Failed to fetch game on give up current=${id} fetched=${newId()}`;
    DependencyContainer.get(ServiceTypes.Logging).error('MinigameEventsGameScreen', message);
    return false;
  }

  // What is counted

  private countsOf(board: MinigameEventsGameModel) {
    // The event can be gone by the time something is counted; the defaults let tracking go on
    // without it.
    const { eventIdAndStageForTaxonomy = '', resourceAmount = 0 } = this.visit.event ?? {};
    const { currentFuseLength, tileTotals, totalWordsFound } = board;
    // Callers spread this tuple into the tracking calls, so its order has to match their
    // parameters.
    return [
      currentFuseLength,
      totalWordsFound,
      tileTotals.foundLetters,
      resourceAmount,
      eventIdAndStageForTaxonomy,
    ] as const;
  }
  private trackBoardComplete(board: MinigameEventsGameModel, isWin: boolean): void {
    MinigameEventsTaxonomy.trackBoardComplete(board, isWin, ...this.countsOf(board));
  }
}

/** A tile that two words share is missing in both. */
const totalUnflippedLetters = ({ hasPressed, words }: MinigameEventsGameModel): number =>
  Object.values(words)
    .flat()
    .filter(tile => !hasPressed(tile)).length;
