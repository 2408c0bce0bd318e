import { identifier, lazyObservable, Model, serialisable } from '@/core/model';

/** What the player has seen and done in one event. All of their devices share it. */
export class MinigameEventData extends Model {
  @serialisable(identifier()) @lazyObservable accessor challengeId = 0;
  @serialisable() @lazyObservable accessor hasShownStartOfEventDialog = false;
  /** Home's button, while the event was ending soon. */
  @serialisable() @lazyObservable accessor hasPressedFabEndingSoon = false;
  /** On all of its boards. */
  @serialisable() @lazyObservable accessor totalMovesMade = 0;
  @serialisable() @lazyObservable accessor hasShownEndOfEventDialog = false;
  @serialisable() @lazyObservable accessor hasSeenLandingScreenPartOne = false;
  @serialisable() @lazyObservable accessor hasSeenLandingScreen = false;
  /** The stage that the page has shown last as reached: where the player is at another, a lock has yet to open. */
  @serialisable() @lazyObservable accessor lastStageShownComplete = 0;
  /** The server's time of the last move, in milliseconds; 0 before the first. */
  @serialisable() @lazyObservable accessor lastEngagementTime = 0;
  @serialisable() @lazyObservable accessor hasShownLandingReminderTooltip = false;

  static of(challengeId: number): MinigameEventData {
    return MinigameEventData.fromJson({ challengeId });
  }

  /** Once the event is over, there is nothing left to tell of it. */
  get canPrune(): boolean {
    return this.totalMovesMade === 0 || this.hasShownEndOfEventDialog;
  }
}
