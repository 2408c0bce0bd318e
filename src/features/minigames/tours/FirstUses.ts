import { action } from 'mobx';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { MinigameEvent } from '../models/MinigameEvent';
import type { MinigameEventsUIStore } from '../stores/MinigameEventsUIStore';

/** What the player has been told of events, and what has yet to come. */
export class FirstUses {
  constructor(private readonly store: MinigameEventsUIStore) {}

  // On an event's page

  readonly hasSeenLandingPageFTUEPartOne = (challengeId: number): boolean =>
    this.store.minigameEventData.get(challengeId)?.hasSeenLandingScreenPartOne ?? true;
  readonly markLandingPageButtonFTUESeen = (challengeId: number): void =>
    this.store.changeEventData(challengeId, { hasSeenLandingScreenPartOne: true });

  /** What a board of pairs costs, and the first flips for it: with the first such event, however late it comes. */
  readonly shouldShowMemoryMatchFTUETooltips = (event: MinigameEvent): boolean => {
    if (!event.isMemoryMatch || event.isComplete || event.hasPayToPlayMinigameInProgress) return false;
    if (this.hasSeenLandingPageFTUEPartOne(event.challengeId)) return false;
    const kind = this.store.minigameEventTypeData.get(event.eventType);
    return !this.store.hasSeenPlayClassicFTUEForMemoryMatch || kind?.hasSeenMinigameBoardFTUE === false;
  };

  /** The page has nothing to explain any more. */
  readonly isLandingTourOver = (event: MinigameEvent): boolean => {
    const { hasSeenPlayClassicFTUEForMemoryMatch, hasSeenPlaySoloChallengeFTUEState } = this.store;
    const isOver = hasSeenPlayClassicFTUEForMemoryMatch && hasSeenPlaySoloChallengeFTUEState > 1;
    return event.isComplete || (isOver && !this.shouldShowMemoryMatchFTUETooltips(event));
  };

  readonly shouldShowKeepPlayingTooltip = (event: MinigameEvent): boolean =>
    event.hasPayToPlayMinigameInProgress && !this.store.hasSeenLandingPageKeepPlayingTooltipState;
  readonly markSeenLandingPageKeepPlayingTooltip = action((): void => {
    this.store.hasSeenLandingPageKeepPlayingTooltipState = true;
  });

  /** The player has chosen a game to earn points in: there is nothing left to explain. */
  readonly markSeenClassicFtue = action((): void => {
    this.store.hasSeenPlayClassicFTUEForMemoryMatch = true;
  });
  readonly markGranted = action((): void => {
    this.store.hasBeenGrantedEventPointsFTUE = true;
  });
  readonly markSeenWaysToEarn = action((): void => {
    this.store.hasSeenPlaySoloChallengeFTUEState = 2;
  });

  // On a board of pairs

  /** Which pairs lie on the current board. */
  readonly hasSeenPreGameDialog = (): boolean => this.store.hasShownPreGameDialogState;
  readonly markSeenPreGameDialog = action((): void => {
    this.store.hasShownPreGameDialogState = true;
  });
  readonly resetSeenPreGameDialog = action((): void => {
    this.store.hasShownPreGameDialogState = false;
  });

  /** The reminder comes once a day. */
  readonly canShowReminderTooltipAfterThreshold = (): boolean =>
    TimeUtils.serverTime - this.store.lastSeenReminderTooltip >= kDayInMillis;
  readonly markSeenReminderTooltip = action((): void => {
    this.store.lastSeenReminderTooltip = TimeUtils.serverTime;
  });
}
