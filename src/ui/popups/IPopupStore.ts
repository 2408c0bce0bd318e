import type { PopupGroup } from './PopupGroup';
import type { PopupSurfacingEvent } from './PopupSurfacingEvent';
import type { QueuedPopup } from './QueuedPopup';

/** Content that waits until no other popup is on screen. */
export interface DynamicPopupRequest {
  /**
   * News and requests come only while `mayInterrupt` says so, and are dropped otherwise: mark them as seen in `show`, and
   * queue them again at the next occasion.
   */
  readonly group: PopupGroup;
  /** The first thing that the player is told on their return. There are no news and no requests on that day. */
  readonly isGreeting?: boolean | undefined;
  /** Refused while the popup on screen has the same. Two that wait may share one. */
  readonly uniqueKey: string;
  /** Puts the popup up when its turn comes. A failure is logged and ends the popup. */
  readonly show: () => unknown;
  /** Settles when the popup is over. Without it, that is when a dialog has come and no dialog is left. */
  readonly dismissPromise?: Promise<unknown> | undefined;
  /** True: the popup is over when `show` has settled. For one that may end without a dialog. */
  readonly endsWithShow?: boolean | undefined;
  /** False: the popup waits for the next surfacing event. True unless given. */
  readonly immediate?: boolean | undefined;
  /** True: no suppression holds the popup, for rewards that the player has been granted. */
  readonly force?: boolean | undefined;
}

/** It is over when `show` has settled. */
export type ImmediatePopup = Pick<QueuedPopup, 'group' | 'show' | 'uniqueKey'>;

/** What features ask of the popups: the one road to the screen for content that does not answer a touch. */
export interface IPopupStore {
  queueDynamicPopup(request: DynamicPopupRequest): void;
  /** Shows what somebody is waiting for now or never. False: a popup is up or has just gone, or it is too much for today. */
  showAtOnce(request: ImmediatePopup): boolean;
  /**
   * Whether a popup of this group may come now: one piece of news or one request a day. In a newcomer's first game nothing
   * comes by itself.
   */
  mayInterrupt(group: PopupGroup): boolean;
  /** Holds popups back until every reason has been taken back. What is queued meanwhile comes then. */
  suppressPopups(suppress: boolean, reason: string, suppressNative?: boolean): void;
  /** Whether there is a reason to hold popups. Observable. */
  readonly arePopupsSuppressed: boolean;
  /** Whether an event would find popups. Observable: while one is up or held, events are lost. */
  readonly hearsEvents: boolean;
  /** The popups of the start, or of an event, have yet to be found. Observable. */
  readonly looksForPopups: boolean;
  /** Settles when the popups of the event are known, not when they have been shown. */
  triggerPopupSurfacingEvent(event: PopupSurfacingEvent): Promise<void>;
  /** A word still brings what it has earned: its points, its trophies and the ad. Nothing else comes meanwhile. Observable. */
  readonly isBoardBusy: boolean;
  /** The player has a game against the clock: only what answers them comes meanwhile. Observable. */
  readonly isRacing: boolean;
  /** The key of the popup on screen. Observable. */
  readonly currentDismissUniqueKey: string | undefined;
  /** Whether the script or the native part shows a popup. Observable. */
  readonly isShowingPopup: boolean;
  /** No dialog and no popup is before the player, and nothing holds popups: what is due may come. Observable. */
  readonly isWayFree: boolean;
  /** Whether a scheduled popup is up, or has gone a moment ago: the next one can wait for another occasion. */
  readonly hasJustInterrupted: boolean;
  /** Lets every scheduled popup show again. */
  reset(): void;
  /** For developers and for logs: five lines. */
  debugGetPopupState(): string;
}
