import type { PopupGroup } from './PopupGroup';
import type { PopupType } from './PopupType';
import type { ScheduledPopupConfig } from './ScheduledPopupConfig';

/** A popup that waits for its turn or is on screen. */
export interface QueuedPopup {
  /** A scheduled popup's is its `ScheduledPopup` key. */
  readonly uniqueKey: string;
  readonly type: PopupType;
  readonly group: PopupGroup;
  readonly isGreeting?: boolean | undefined;
  /** Puts the popup up; settles when it is over. */
  readonly show: () => Promise<unknown>;
  /** False: scheduled popups that still wait are not to follow it. */
  readonly canShowNext: boolean;
  /** The catalogue's entry of a scheduled popup. */
  readonly config: ScheduledPopupConfig | null;
  /** The native part may show popups of its own meanwhile. */
  readonly allowOtherPopups?: boolean | undefined;
  /**
   * The reason for holding popups that does not hold this one, because the caller with that reason has asked for it.
   */
  readonly passes?: string | undefined;
}

/** In the queue. */
export interface WaitingPopup extends QueuedPopup {
  /** No suppression holds it. */
  readonly isForced: boolean;
  readonly waitsForEvent: boolean;
  /** It does not follow the player onto a board, and comes on their way back. */
  readonly isForHome: boolean;
  /** False once the player whom it is for has begun to sign out. */
  readonly isSamePlayer: () => boolean;
}
