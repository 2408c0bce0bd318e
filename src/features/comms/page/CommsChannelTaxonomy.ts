/*
 * Counts what happens on a news page. Each method fills in the words for one event and hands them
 * to countOnPage, which adds the kingdom and the feature id of the page. The phylum names the
 * event, and the family, where there is one, names the part in which it happened. The methods are
 * arrow functions that do not use this, so they can be passed on as plain functions.
 */
import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';

/** What the button of a news page does. */
export const CommsButtonAction = {
  CommsDeeplinkAction: 'deeplinkAction',
  CommsLinkAction: 'linkAction',
  CommsShareAction: 'shareAction',
} as const;
export type CommsButtonAction = (typeof CommsButtonAction)[keyof typeof CommsButtonAction];

/**
 * The words are spread last, so a kingdom or class among them would win over the two set here.
 */
const countOnPage = (featureId: string, words: CountWords) =>
  countFlow({ kingdom: 'comms_channel', class: featureId, ...words });

/** What players do on the makers' news pages. */
export class CommsChannelTaxonomy {
  /**
   * Has no family, because it concerns the page as a whole and not one of its parts.
   */
  static commsScreenLoadComplete = (featureId: string) => countOnPage(featureId, { phylum: 'loaded' });

  /**
   * All three actions share one phylum and are told apart by the genus.
   */
  static commsButtonModulePressed = (action: CommsButtonAction, featureId: string, moduleId: string) =>
    countOnPage(featureId, { phylum: 'button', family: moduleId, genus: action });

  static commsNativeShareDismissed = (featureId: string, moduleId: string) =>
    countOnPage(featureId, { phylum: 'share_dismissed', family: moduleId });

  /** Only iOS says which app has taken it. */
  static commsNativeShareComplete = (featureId: string, moduleId: string, activityType = '') =>
    countOnPage(featureId, { phylum: 'share_complete', family: moduleId, genus: activityType });

  static commsVideoStartedViewing = (featureId: string, moduleId: string) =>
    countOnPage(featureId, { phylum: 'video_viewed', family: moduleId });

  /** `playCount` says how often the film has begun to move. */
  static commsVideoPlayPressed = (featureId: string, moduleId: string, playCount: number) =>
    countOnPage(featureId, { phylum: 'video_play', family: moduleId, value: playCount });

  static commsVideoPausePressed = (featureId: string, moduleId: string, playCount: number) =>
    countOnPage(featureId, { phylum: 'video_pause', family: moduleId, value: playCount });

  /** `quartile` is from 1 to 4. */
  static commsVideoProgress = (featureId: string, moduleId: string, playCount: number, quartile: number) =>
    countOnPage(featureId, { phylum: 'video_progress', family: moduleId, genus: String(quartile), value: playCount });

  /**
   * The family is the part's key here. For parts that the page model has numbered, it equals the
   * moduleId that the other events use.
   */
  static commsDefinitionSoundButtonPressed = (featureId: string, moduleKey: string) =>
    countOnPage(featureId, { phylum: 'definition_sound', family: moduleKey });
}
