import { identifier, lazyObservable, Model, serialisable } from '@/core/model';
import type { MinigameEventType } from '../../models/minigameNames';

/** What the player knows of one kind of minigame. It outlives the events of the kind. */
export class MinigameEventTypeData extends Model {
  @serialisable(identifier()) @lazyObservable accessor eventType: MinigameEventType | null = null;
  @serialisable() @lazyObservable accessor hasShownGameTypeIntroFTUE = false;
  @serialisable() @lazyObservable accessor hasSeenMinigameBoardFTUE = false;
  /** What a board explains after the first word. */
  @serialisable() @lazyObservable accessor hasSeenMinigameBoardFTUEB = false;
  /** The server's time at which a full meter was last offered after a move, in milliseconds; 0 for never. */
  @serialisable() @lazyObservable accessor lastSeenBuythroughAtux = 0;

  static of(eventType: MinigameEventType): MinigameEventTypeData {
    return MinigameEventTypeData.fromJson({ eventType });
  }
}
