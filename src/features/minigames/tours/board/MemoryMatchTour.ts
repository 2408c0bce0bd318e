/*
 * Leads a player through a first board of pairs, one stage at a time. The stage is kept by the
 * visit: `enter` writes it, and the tooltips, the flip handler and the hand's index read it there.
 * Opening the board picks a stage from the number of moves made, so a half-played board resumes
 * where it stood; after that, flips advance it. The first tile and the step after the resources
 * tooltip wait for a press on the dialog's continue button instead. Because the player may leave
 * or flip during a wait, `isHere` or the stage is checked again afterwards.
 */
import { action, runInAction } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { BoardFTUEStageMemoryMatch as Stage } from '../../game/firstUseStages';
import type { BoardVisit } from '../../game/screen/BoardVisit';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsMemoryMatchFTUE as Step } from '../../taxonomy/words';
import { showTourTooltip } from '../showTourTooltip';
import type { BoardTour } from './BoardTour';

const kBeforeDialog = 500;
const kAfterDialog = kSecondInMillis;
const kAfterFlip = 250;
/** The pair hops first. */
const kAfterPair = 1400;
const kBeforeLastStep = 500;

const steps: Partial<Record<Stage, Step>> = {
  [Stage.BoardOne]: Step.FlipATile,
  [Stage.BoardTwo]: Step.FlipAPair,
  [Stage.BoardThree]: Step.FlipABlank,
  [Stage.BoardFour]: Step.ItsAMatch,
  [Stage.BoardFive]: Step.FindAllMatches,
};

/** A first board of pairs: a tile, one that holds nothing, the first one's like, and how many are still to be found. */
export class MemoryMatchTour implements BoardTour {
  constructor(
    private readonly visit: BoardVisit,
    private readonly isHere: () => boolean,
  ) {}

  readonly begin = (): Promise<void> => this.checkAndInitMemoryMatchFTUE();

  /**
   * Pending moves count too, so a flip that is not yet among the board's moves still advances the
   * tour: one in `moves` and one pending give 2, which resumes at BoardThree. Without a board it
   * is 0.
   */
  private get moves(): number {
    const { board } = this.visit;
    return board ? board.moves.length + board.numberOfPendingMoves : 0;
  }

  private async checkAndInitMemoryMatchFTUE(): Promise<void> {
    const { moves } = this;
    // Nothing is turned over yet, so the dialog comes first and no stage is entered here. BoardOne
    // follows from the continue press, which finds `moves` still at 0.
    if (moves === 0) {
      await TimeUtils.sleep(kBeforeDialog);
      if (this.isHere()) await this.visit.showMemoryMatchPreGameDialog();
      return;
    }
    if (moves === 1) return this.showFtueBoardTooltip(Stage.BoardTwo, kAfterFlip);
    if (moves === 2) return this.showFtueBoardTooltip(Stage.BoardThree);
    if (moves === 3) return this.showFtueResourcesTooltip();
    // Four moves or more: the guided flips are over, and only the closing hint is left.
    return this.showLastStep();
  }

  readonly onMemoryMatchPreGameDialogContinuePressed = async (): Promise<void> => {
    // The same button serves two moments. In BoardFour it closes the explanation of what is left,
    // so the last step follows. Otherwise it starts the tour, but only on an untouched board: with
    // a move made, the stage is left as it is.
    if (this.visit.boardFTUEStageMemoryMatch === Stage.BoardFour) return this.showLastStep(kBeforeLastStep);
    if (this.moves > 0) return undefined;
    await TimeUtils.sleep(kAfterDialog);
    return this.isHere() ? this.showFtueBoardTooltip(Stage.BoardOne) : undefined;
  };

  readonly afterFlip = (): void => this.incrementMemoryMatchBoardFTUE();

  private incrementMemoryMatchBoardFTUE(): void {
    // What it has asked for is done.
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.HideMinigameEventsBoardMemoryMatchTooltip);
    // Read once, before the checks below. The step methods enter their next stage synchronously,
    // ahead of their first await, so reading the visit again in each line would let one flip run
    // from BoardOne through several stages.
    const stage = this.visit.boardFTUEStageMemoryMatch;
    if (stage === Stage.BoardOne) void this.showFtueBoardTooltip(Stage.BoardTwo, kAfterFlip);
    if (stage === Stage.BoardTwo) void this.showFtueBoardTooltip(Stage.BoardThree, kAfterFlip);
    // BoardFour has no line here: a flip does not end that stage, the continue press does.
    if (stage === Stage.BoardThree) void this.showFtueResourcesTooltip(kAfterPair);
    if (stage === Stage.BoardFive) this.enter(Stage.NotInFTUE);
  }

  // The steps

  /** It lets taps through to the board, and goes with the next flip. */
  private async showFtueBoardTooltip(stage: Stage, delay?: number): Promise<void> {
    // Entered before the wait, so the hand moves at once and the tooltip follows. A flip during
    // the delay changes the stage, `isWanted` then turns false, and the outdated tooltip does not
    // show.
    this.enter(stage);
    const wasShown = await showTourTooltip(AppEvents.ShowMinigameEventsBoardMemoryMatchTooltip, {
      isWanted: () => this.isHere() && this.visit.boardFTUEStageMemoryMatch === stage,
      onShow: () => this.trackMemoryMatchFTUE(Taxonomy.view, stage),
      ...(delay !== undefined && { delay }),
    });
    if (wasShown) this.trackMemoryMatchFTUE(Taxonomy.click, stage);
  }

  /** No tile turns until the player has looked at what is left. Where the counter cannot say so, the tour goes on. */
  private async showFtueResourcesTooltip(delay?: number): Promise<void> {
    this.enter(Stage.BoardFour);
    const wasShown = await showTourTooltip(AppEvents.ShowMinigameEventsResourcesMemoryMatchTooltip, {
      isWanted: this.isHere,
      isPressedThrough: true,
      ...(delay !== undefined && { delay }),
    });
    // When the tooltip was shown, the tour rests in BoardFour until the continue press. When it
    // could not be, no such press is to be expected, so the last step starts from here.
    if (!wasShown && this.isHere()) await this.showLastStep();
  }

  private async showLastStep(delay?: number): Promise<void> {
    const { event } = this.visit;
    const kind = DependencyContainer.get(ScreenStoreTypes.MinigameEvents).minigameEventTypeData.get(
      event?.eventType ?? '',
    );
    // Marked before the last tooltip appears, so a player who leaves during its delay has still
    // seen the tour.
    if (kind) runInAction(() => (kind.hasSeenMinigameBoardFTUE = true));
    await this.showFtueBoardTooltip(Stage.BoardFive, delay);
    // A flip may have ended the stage already while the tooltip was up; the check keeps a late
    // return from overwriting a newer stage.
    if (this.isHere() && this.visit.boardFTUEStageMemoryMatch === Stage.BoardFive) this.enter(Stage.NotInFTUE);
  }

  private readonly enter = action((stage: Stage): void => this.visit.updateBoardFTUEStageMemoryMatch(stage));

  private trackMemoryMatchFTUE(kingdom: string, stage: Stage): void {
    const { board, event } = this.visit;
    const step = steps[stage];
    // Compared with `undefined` and not by truthiness, so a step whose value is 0 would still be
    // tracked.
    if (!board || !event || step === undefined) return;
    MinigameEventsTaxonomy.trackMinigameMemoryMatchFtue(board, kingdom, step, event.eventIdAndStageForTaxonomy);
  }

  // Where the hand points

  get ftueHandAtIndex(): number {
    const stage = this.visit.boardFTUEStageMemoryMatch;
    if (stage === Stage.BoardOne) return this.firstPairTileForFTUE;
    if (stage === Stage.BoardTwo) return this.blankTileForFTUE;
    return stage === Stage.BoardThree ? this.matchingPairTileForFTUE : -1;
  }

  private get firstPairTileForFTUE(): number {
    const { board } = this.visit;
    const pairs = Object.values(board?.words ?? {});
    // Takes the first pair of which no tile is pressed. With [2, 7] where 7 is pressed and [4, 11]
    // untouched, it answers 4. `??` keeps tile 0 valid, where `||` would turn it into -1.
    return pairs.find(tiles => !tiles.some(tile => board!.hasPressed(tile)))?.[0] ?? -1;
  }
  private get blankTileForFTUE(): number {
    // A tile without a letter is a blank; those turned over already are passed by.
    return this.visit.board?.board.find(({ flipped, letter }) => !flipped && !letter)?.index ?? -1;
  }
  private get matchingPairTileForFTUE(): number {
    const { board } = this.visit;
    // The tile that waits for its like. If 3 waits and is pressed, and the pair is [3, 9], the
    // hand goes to 9. With nothing waiting, -1 is in no pair and the answer stays -1.
    const waiting = board?.memoryMatchFirstTileFlippedIndex ?? -1;
    const pair = Object.values(board?.words ?? {}).find(tiles => tiles.includes(waiting));
    return pair?.find(tile => !board!.hasPressed(tile)) ?? -1;
  }
}
