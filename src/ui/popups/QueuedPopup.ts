import type { PopupType } from './PopupType';
import type { ScheduledPopupConfig } from './ScheduledPopupConfig';

/** A popup that waits for its turn or is on screen. */
export interface QueuedPopup {
  /** A scheduled popup's is its `ScheduledPopup` key. */
  readonly uniqueKey: string;
  readonly type: PopupType;
  /** Puts the popup up; settles when it is over. */
  readonly show: () => Promise<unknown>;
  /** False: scheduled popups that still wait are not to follow it. */
  readonly canShowNext: boolean;
  /** The catalogue's entry of a scheduled popup. */
  readonly config: ScheduledPopupConfig | null;
  /** The native part may show popups of its own meanwhile. */
  readonly allowOtherPopups?: boolean | undefined;
  /** The reason for which popups are held, but not this one: whoever holds them asked for it. */
  readonly passes?: string | undefined;
}
