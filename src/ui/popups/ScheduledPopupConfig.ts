import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PopupSurfacingEvent } from './PopupSurfacingEvent';
import type { ScheduledPopup } from './ScheduledPopup';

/** What a scheduled popup's showings are counted by. */
export enum PopupFrequency {
  Day = 'Day',
  LifeTime = 'LifeTime',
  /** One run of the app. */
  Session = 'Session',
  Week = 'Week',
}

/** How often a scheduled popup may show. The servers write it in this form too. */
export interface ScheduledPopupCapConfig {
  /** Days of rest once the view cap is reached. Showings that lie so far apart are not counted together. */
  readonly Cooldown?: number;
  readonly Frequency?: PopupFrequency;
  readonly ViewCap?: number;
  /** A showing counts as one of the day's first moment, so that the next day is a new one however late it was. */
  readonly MidnightReset?: boolean;
  /** Others of the same surfacing event may follow. */
  readonly CanShowNextPopUp?: boolean;
}

export interface SurfacingRequirement {
  /** Where the player must be; without any, anywhere. */
  readonly screens: readonly NavigationRouteName[];
}

export type SurfacingRequirements = Readonly<Partial<Record<PopupSurfacingEvent, SurfacingRequirement>>>;

/** One entry of the catalogue of scheduled popups. */
export interface ScheduledPopupConfig {
  readonly key: ScheduledPopup;
  /** What the experiment says of this popup replaces it as a whole. Without either the popup never shows. */
  readonly config?: ScheduledPopupCapConfig | undefined;
  /** Whether the feature wants the popup now. */
  readonly shouldShow: () => Promise<boolean>;
  /** Puts the popup up; settles when it is over. */
  readonly show: () => Promise<unknown>;
  readonly surfacingRequirements: SurfacingRequirements;
  readonly allowOtherPopups?: boolean | undefined;
  /**
   * It tells of something that players also find by themselves: it does not come without a network, where they could not
   * follow it, nor while they play.
   */
  readonly isIntroduction?: boolean | undefined;
}
