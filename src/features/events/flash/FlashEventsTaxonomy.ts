/*
 * Turns what players see and press in flash events into analytics records. Most of them go through
 * countEvent, which fills in the shared counter, while the clicks on the carousel and the tab
 * banner go through countFlow with their own set of words. The members are static and keep no
 * state, so they can be called in any order.
 */
import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { isAndroid } from '@/core/build/isAndroid';
import type { ChallengeModel } from '@/features/challenges';
import type { FlashEventChallenge } from './FlashEventChallenge';

const kCounter = 'flash_events';
/**
 * The words are spread last, so a counter among them would replace the shared one.
 */
const countEvent = (words: CountWords) => count({ counter: kCounter, ...words });

/**
 * The name alone may repeat between events; the id, as text, tells the records apart.
 */
const eventPage = ({ id, name }: ChallengeModel) => ({ kingdom: 'event_page', phylum: name, genus: String(id) });

/** Counts what players see and do of flash events. */
export class FlashEventsTaxonomy {
  /** `attribute` is how long the event runs, in milliseconds. */
  static trackClickFeatureCarouselCell({ endTime, name, startTime }: ChallengeModel): void {
    // A start at 1000 and an end at 4600 give '3600'. An end before the start gives '0', never a
    // negative length.
    countFlow({
      kingdom: Taxonomy.feature_carousel,
      phylum: name,
      class: Taxonomy.clicked,
      attribute: String(Math.max(endTime - startTime, 0)),
    });
  }

  static trackClickEventsTabBanner(): void {
    // The banner stands for no single event, so the general counter name takes the place of an
    // event's name, and the genus separates it from the carousel cells.
    countFlow({ kingdom: Taxonomy.feature_carousel, phylum: kCounter, class: Taxonomy.clicked, genus: '5th_tab' });
  }

  static trackInfoDialogView = (challenge: ChallengeModel) =>
    countEvent({ ...eventPage(challenge), class: Taxonomy.view });

  static trackInfoDialogClick = (challenge: ChallengeModel) =>
    countEvent({ ...eventPage(challenge), class: Taxonomy.click });

  /**
   * Carries the name without the id, unlike view and click.
   */
  static trackInfoDialogTimedOut = ({ name }: ChallengeModel) =>
    countEvent({ kingdom: 'event_page', phylum: name, class: Taxonomy.timedOut });

  static trackCompletionDialogShown = ({ challengeModel }: FlashEventChallenge) =>
    countEvent({ kingdom: 'completion_dialog', phylum: challengeModel.name, class: Taxonomy.view });

  static trackViewedProgressInlineNotification = ({ challengeModel }: FlashEventChallenge) =>
    countEvent({ kingdom: 'in_line_notif', phylum: challengeModel.name, class: Taxonomy.view });

  static trackClickedProgressInlineNotification = ({ challengeModel }: FlashEventChallenge) =>
    countEvent({ kingdom: 'in_line_notif', phylum: challengeModel.name, class: Taxonomy.click });

  /** The version of the web engine that draws events' pages. */
  static trackChromeVersion(version: string): void {
    // Nothing is counted on other platforms or when no version is known.
    if (version && isAndroid()) countEvent({ kingdom: 'chrome_version', phylum: version });
  }
}
