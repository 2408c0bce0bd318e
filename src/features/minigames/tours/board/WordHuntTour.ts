/*
 * Runs the tour of a first hidden-word board and the later hint about the word list. What was seen
 * is kept as two marks on the event's kind, while the current stage is kept by the visit. `begin`
 * chooses the entry point from those marks, the moves made and the words found. The steps then run
 * as a chain of awaited tooltips that stops as soon as the player has left, broken once at
 * TapLetter, where `afterFlip` picks it up again. The first mark is set after the hearts step, the
 * second in `complete`.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { BoardFTUEStageWordFlip as Stage } from '../../game/firstUseStages';
import type { BoardVisit } from '../../game/screen/BoardVisit';
import { kBoardTips } from '../../earning/BoardTip';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { showTourTooltip } from '../showTourTooltip';
import type { BoardTour } from './BoardTour';

/**
 * The board is left in view for a second before the first tooltip.
 */
const kBeforeFirstStep = kSecondInMillis;
/** The tile that was turned over has to be seen. */
const kAfterFlip = 500;

const screens = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/**
 * A first board of hidden words: the words, what flips are, one letter under a hand, where letters go, and hearts. From
 * then on the player is free, and hears more with their first word. The next board tells of words that lie askew.
 */
export class WordHuntTour implements BoardTour {
  constructor(
    private readonly visit: BoardVisit,
    private readonly isHere: () => boolean,
  ) {}

  /**
   * Looked up anew at each use, from the event that the visit holds then. It is undefined when the
   * store has no data for that type, and callers check for it.
   */
  private get kind() {
    return screens().minigameEventTypeData.get(this.visit.event?.eventType ?? '');
  }
  private get attribute(): string {
    return this.visit.event?.eventIdAndStageForTaxonomy ?? '';
  }

  readonly begin = (): Promise<void> => this.checkAndInitWordFlipFTUE();

  private async checkAndInitWordFlipFTUE(): Promise<void> {
    const { kind } = this;
    const { board } = this.visit;
    if (!kind || !board) return;
    // Pending flips count as well, so a player who returns right after the first flip goes on with
    // `explainWords` instead of starting over.
    const moves = board.moves.length + board.numberOfPendingMoves;
    const hasWords = board.totalWordsFound > 0;
    if (!kind.hasSeenMinigameBoardFTUE) {
      if (moves === 0) return this.explainBoard();
      if (moves === 1) return this.explainWords();
      // With two moves or more the player has gone on without the hints, so they are not repeated.
      // A word found already completes the whole tour; otherwise play is free.
      this.markSeen('hasSeenMinigameBoardFTUE');
      return hasWords ? this.complete() : this.enter(Stage.FreePlay);
    }
    if (kind.hasSeenMinigameBoardFTUEB) return;
    // On stage 0 without a word, the second hint is held back. It comes once a word is found
    // there, or at any later stage even before a word is found.
    if (!hasWords && board.stage === 0) return this.enter(Stage.FreePlay);
    MinigameEventsTaxonomy.trackMinigameFtueDiagonals(board, this.attribute);
    // Completed only if the player is still here. Otherwise the second mark stays unset and the
    // hint comes again.
    if (await this.showFtueWordListTooltip(Stage.WordListThree)) this.complete();
  }

  // The steps

  private async explainBoard(): Promise<void> {
    // Each step returns early when the player has left. Nothing is marked by then, so an untouched
    // board starts again from its first step.
    if (!(await this.showFtueWordListTooltip(Stage.WordListOne, kBeforeFirstStep))) return;
    if (!(await this.tell(Stage.Resource, AppEvents.ShowMinigameEventsResourcesTooltip))) return;
    // The chain ends here without a tooltip: the hand shows, and the next flip calls `afterFlip`.
    this.enter(Stage.TapLetter);
  }

  readonly afterFlip = (): void => {
    const { board, boardFTUEStageWordFlip } = this.visit;
    // Flips in other stages are ignored. `explainWords` leaves TapLetter synchronously, so a quick
    // second flip cannot start it twice.
    if (boardFTUEStageWordFlip !== Stage.TapLetter || !board) return;
    MinigameEventsTaxonomy.trackMinigameFtueFreeTileFlip(board, this.attribute);
    void this.explainWords();
  };

  private async explainWords(): Promise<void> {
    if (!(await this.showFtueWordListTooltip(Stage.WordListTwo, kAfterFlip))) return;
    if (!(await this.tell(Stage.Hearts, AppEvents.ShowMinigameEventsHeartGaugeTooltip))) return;
    // Set only after the hearts step. A player who leaves earlier with one move made hears both
    // steps again.
    this.markSeen('hasSeenMinigameBoardFTUE');
    this.enter(Stage.FreePlay);
  }

  private showFtueWordListTooltip(stage: Stage, delay?: number): Promise<boolean> {
    return this.tell(stage, AppEvents.ShowMinigameEventsBoardFtueWordListTooltip, delay);
  }

  /** Answers whether the player is still there when it has been told, or could not be. */
  private async tell(stage: Stage, event: string, delay?: number): Promise<boolean> {
    this.enter(stage);
    await showTourTooltip(event, {
      isWanted: this.isHere,
      onShow: () => this.track(stage),
      ...(delay !== undefined && { delay }),
    });
    // The tooltip's own answer is dropped on purpose of the chain: an anchor that cannot show it
    // does not stop the tour, but a player who has left does.
    return this.isHere();
  }

  private track(stage: Stage): void {
    const { board } = this.visit;
    // Stages without an entry, such as WordListThree, are not counted here; that one is tracked in
    // `checkAndInitWordFlipFTUE` before it shows. The functions are called as members of this
    // record, so they must not rely on their own `this`.
    const counts: Partial<Record<Stage, typeof MinigameEventsTaxonomy.trackMinigameFtueWords>> = {
      [Stage.WordListOne]: MinigameEventsTaxonomy.trackMinigameFtueTileFlip,
      [Stage.WordListTwo]: MinigameEventsTaxonomy.trackMinigameFtueWords,
      [Stage.Resource]: MinigameEventsTaxonomy.trackMinigameFtueResource,
      [Stage.Hearts]: MinigameEventsTaxonomy.trackMinigameFtueHearts,
    };
    if (board) counts[stage]?.(board, this.attribute);
  }

  private enter(stage: Stage): void {
    this.visit.updateBoardFTUEStageWordFlip(stage);
  }

  private markSeen(mark: 'hasSeenMinigameBoardFTUE' | 'hasSeenMinigameBoardFTUEB'): void {
    const { kind } = this;
    if (kind) runInAction(() => (kind[mark] = true));
  }

  private complete(): void {
    const { board } = this.visit;
    this.markSeen('hasSeenMinigameBoardFTUEB');
    // The stage is left even when the board is gone; only the tracking below needs one.
    this.enter(Stage.NotInFTUE);
    if (!board) return;
    MinigameEventsTaxonomy.trackMinigameFtueComplete(board, this.attribute);
    if (screens().gameboardEarnEventPointTooltipFTUEState >= kBoardTips) {
      MinigameEventsTaxonomy.trackViewEventFtueComplete(board.eventType);
    }
  }

  /** A letter in the middle of the board, and never the first one of its word. Without flips there is nothing to tap. */
  get ftueHandAtIndex(): number {
    const { board, boardFTUEStageWordFlip, event } = this.visit;
    if (boardFTUEStageWordFlip !== Stage.TapLetter || !board || !event?.hasResource) return -1;
    const count = board.boardWidth * board.boardHeight;
    // Strictly between the first and the last quarter of the indices: on a board of 6 by 6, count
    // is 36, so tiles 10 to 26 qualify.
    const isGood = (tile: number) => tile > count / 4 && tile < (3 * count) / 4 && !board.hasPressed(tile);
    // Drops the first tile of each word and joins the rest, so [12, 13, 14] offers 13 and 14. If
    // none qualifies, the answer is -1 and no hand shows.
    const letters = Object.values(board.words).flatMap(([, ...others]) => others);
    return letters.find(isGood) ?? -1;
  }
}
