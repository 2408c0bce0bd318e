import { observableRef } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { BoardTour } from '../../tours/board/BoardTour';
import type { MemoryMatchTour } from '../../tours/board/MemoryMatchTour';
import { showTourTooltip } from '../../tours/showTourTooltip';
import { BoardFTUEStageMemoryMatch } from '../firstUseStages';
import type { BoardVisit } from './BoardVisit';

const kBeforeDialog = 500;
/** How long one tile of a pair lies open before the board reminds the player of it. */
const kUntilReminder = 5 * kSecondInMillis;
const kUntilReminderOnEntry = kSecondInMillis;

const { FlipReminder, NotInFTUE } = BoardFTUEStageMemoryMatch;
const screens = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** Has first boards explained, and helps on later ones. Tours load for those who see them. */
export class BoardGuide {
  @observableRef private accessor tour: BoardTour | undefined;
  private tooltipTimer: ReturnType<typeof setTimeout> | undefined;
  /** Nothing that waits is meant for the next player, or the next visit. */
  private isHere: () => boolean = () => false;

  constructor(private readonly visit: BoardVisit) {}

  get ftueHandAtIndex(): number {
    return this.tour?.ftueHandAtIndex ?? -1;
  }

  /** Called with a board that can be played. */
  async begin(): Promise<void> {
    const { board, challengeId, event } = this.visit;
    const isSamePlayer = samePlayer();
    let isOver = false;
    this.end();
    // An event that ends says so, and nothing may lie over that.
    this.isHere = () => !isOver && this.visit.isHere && this.visit.event?.isExpired === false && isSamePlayer();
    this.leave = () => void (isOver = true);
    const kind = screens().initializeEventTypeData(challengeId);
    if (!board || !event || !kind) return;
    if (event.isMemoryMatch && kind.hasSeenMinigameBoardFTUE) return this.welcomeBack();
    if (kind.hasSeenMinigameBoardFTUE && kind.hasSeenMinigameBoardFTUEB) return;
    const tour = await this.loadTour(event.isMemoryMatch);
    if (!this.isHere()) return;
    this.tour = tour;
    await tour.begin();
  }

  private loadTour(isMemoryMatch: boolean): Promise<BoardTour> {
    const { visit, isHere } = this;
    return isMemoryMatch
      ? loadedWithTexts(import('../../tours/board/MemoryMatchTour')).then(
          module => new module.MemoryMatchTour(visit, isHere),
        )
      : loadedWithTexts(import('../../tours/board/WordHuntTour')).then(
          module => new module.WordHuntTour(visit, isHere),
        );
  }

  private leave: () => void = () => {};
  end(): void {
    this.leave();
    clearTimeout(this.tooltipTimer);
    this.tour = undefined;
  }

  /** A tile has turned over. */
  afterFlip(): void {
    this.tour?.afterFlip();
    if (this.visit.boardFTUEStageMemoryMatch === FlipReminder) {
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.HideMinigameEventsBoardMemoryMatchTooltip);
    }
    this.startReminderTooltipTimerIfNeeded(false);
  }

  /** Points at the counter of flips. */
  readonly showResourceTooltip = (): void => {
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.ShowMinigameEventsResourcesTooltip, {
      bypassPopupStore: true,
      // Then a press on the counter leads to more flips. Otherwise it would open the tooltip again.
      ignoreExecuteTooltip: !this.visit.mustFillMeter,
    });
  };

  readonly onMemoryMatchPreGameDialogContinuePressed = (): void =>
    void (this.tour as MemoryMatchTour | undefined)?.onMemoryMatchPreGameDialogContinuePressed();

  // Boards of pairs after the first one

  /** A new board shows which pairs lie on it, once. */
  private async welcomeBack(): Promise<void> {
    const { board } = this.visit;
    const { firstUses } = screens();
    if (board && board.moves.length + board.numberOfPendingMoves > 0)
      return this.startReminderTooltipTimerIfNeeded(true);
    if (firstUses.hasSeenPreGameDialog()) return;
    await TimeUtils.sleep(kBeforeDialog);
    if (!this.isHere()) return;
    firstUses.markSeenPreGameDialog();
    await this.visit.showMemoryMatchPreGameDialog();
  }

  private get isReminderDue(): boolean {
    const { board, boardFTUEStageMemoryMatch: stage, event } = this.visit;
    if (!board || !event?.isMemoryMatch || stage !== NotInFTUE || board.isOver) return false;
    return board.memoryMatchFirstTileFlippedIndex >= 0 && screens().firstUses.canShowReminderTooltipAfterThreshold();
  }

  private startReminderTooltipTimerIfNeeded(hasJustEntered: boolean): void {
    clearTimeout(this.tooltipTimer);
    if (!this.isReminderDue) return;
    this.tooltipTimer = setTimeout(() => void this.remind(), hasJustEntered ? kUntilReminderOnEntry : kUntilReminder);
  }

  private async remind(): Promise<void> {
    const { visit } = this;
    const isWanted = () => this.isHere() && visit.boardFTUEStageMemoryMatch === FlipReminder;
    if (!this.isHere() || !this.isReminderDue) return;
    visit.updateBoardFTUEStageMemoryMatch(FlipReminder);
    await showTourTooltip(AppEvents.ShowMinigameEventsBoardMemoryMatchTooltip, {
      isWanted,
      onShow: () => {
        const { board, event } = visit;
        screens().firstUses.markSeenReminderTooltip();
        if (board && event) MinigameEventsTaxonomy.trackReminderTooltip(board, event.eventIdAndStageForTaxonomy);
      },
    });
    if (isWanted()) visit.updateBoardFTUEStageMemoryMatch(NotInFTUE);
  }
}
