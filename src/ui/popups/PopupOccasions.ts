import { computed } from 'mobx';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { findBoard } from './boardMoments';
import { PopupGroup } from './PopupGroup';

/** Knows whether popups suit what the player does now, and whether the day still has room for them. Observable. */
export class PopupOccasions {
  constructor(
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly scheduledPopupStore = inject(ScreenStoreTypes.ScheduledPopup),
  ) {}

  get isPlaying(): boolean {
    return this.navigationService.isOnGameboard;
  }

  @computed get isBoardBusy(): boolean {
    const { attachedGameId, canShowPopups, gameUIState } = findBoard() ?? {};
    const isOver = gameUIState?.gameState === GameUIState.EOG;
    return this.isPlaying && attachedGameId !== undefined && !canShowPopups && !isOver;
  }

  /** Who plays against the clock loses time with whatever covers the board. */
  @computed get isRacing(): boolean {
    const { gameUIState, isAgainstClock = false } = findBoard() ?? {};
    return this.isPlaying && isAgainstClock && gameUIState?.gameState !== GameUIState.EOG;
  }

  /** The board on screen is a newcomer's, who meets nothing else beside it, or still opens and may be. */
  get isLeftAlone(): boolean {
    const { attachedGameId, attachedGameType } = findBoard() ?? {};
    const isOther = attachedGameId === undefined && attachedGameType !== undefined;
    if (!this.isPlaying || isOther) return false;
    return DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.leavesAlone(attachedGameId) ?? false;
  }

  mayInterrupt(group: PopupGroup): boolean {
    return this.isWelcomeToday(group) && (group === PopupGroup.Answer || !this.isLeftAlone);
  }

  isWelcomeToday(group: PopupGroup): boolean {
    return this.scheduledPopupStore.mayInterrupt(group);
  }

  recordInterruption(group: PopupGroup): void {
    this.scheduledPopupStore.recordInterruption(group);
  }
}
