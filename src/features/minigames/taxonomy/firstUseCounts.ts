/*
 * Counts how far new players get through the explanations, and when ads are shown or put off.
 * Steps go through countStep, which sets the event's counter and the first-use phylum; two small
 * factories make the numbered ones. Those made by introduction take the kind and a kingdom, as no
 * board exists yet, while those made by step read the event type from a board and default to a
 * view. The numbers are strings fixed here, so the order of the tour is only recorded, not
 * enforced. Ads skip countStep and have their own phylum.
 */
import { GameType } from '@/core/bridge/GameType';
import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { MinigameEventType } from '../models/minigameNames';
import type { CountedBoard } from './CountedBoard';
import { getCounterEvents } from './counters';
import {
  type MinigameEventsMemoryMatchFTUE,
  MinigameEventsFeatureTaxonomy as words,
  type MinigameInterstitialAdDeferralReason,
  type MinigameInterstitialAdSource,
} from './words';

/**
 * Only shortens the signatures; a kind passed here is what getCounterEvents looks up.
 */
type Kind = MinigameEventType;

/**
 * The record is spread last, so a counter or phylum inside it would replace the defaults set
 * before it. Callers below leave both out.
 */
const countStep = (kind: Kind, record: CountWords) =>
  count({ counter: getCounterEvents(kind), phylum: Taxonomy.ftue, ...record });

/** A step of the introduction to boards, by its number. */
const step =
  (genus: string, kingdom: string = Taxonomy.view) =>
  ({ eventType }: CountedBoard, attribute: string) =>
    countStep(eventType, { kingdom, class: words.minigame, genus, attribute });

/** The same before there is a board. */
const introduction = (genus: string) => (kind: Kind, kingdom: string, attribute: string) =>
  countStep(kind, { kingdom, class: words.minigame, genus, attribute });

/** What is explained to players who meet an event for the first time. */
export const firstUseCounts = {
  trackEventIntroWithCheckItOut: introduction('1'),
  trackEventIntroPlayNow: introduction('2'),
  trackMinigameFtueTileFlip: step('3'),
  trackMinigameFtueResource: step('4'),
  trackMinigameFtueResourceGrant: step('5'),
  trackMinigameFtueFreeTileFlip: step('6', Taxonomy.click),
  trackMinigameFtueWords: step('7'),
  trackMinigameFtueHearts: step('8'),
  trackMinigameFtueFullWord: step('9'),
  trackMinigameFtueResourceMid: step('10'),
  trackMinigameFtueDiagonals: step('11'),
  // Has no genus: the end is marked by the kingdom, so adding a numbered step before it changes
  // nothing here.
  trackMinigameFtueComplete: ({ eventType }: CountedBoard, attribute: string) =>
    countStep(eventType, { kingdom: Taxonomy.complete, class: words.minigame, attribute }),
  // Boards of pairs have their own numbering from 1 to 5. FlipABlank is sent as "3", the same
  // genus as the tile flip above, so the number means little without the event's counter.
  trackMinigameMemoryMatchFtue: (
    { eventType }: CountedBoard,
    kingdom: string,
    number: MinigameEventsMemoryMatchFTUE,
    attribute: string,
  ) => countStep(eventType, { kingdom, class: words.minigame, genus: String(number), attribute }),

  // Shares step 2 of the page with trackLandingPageFtueStartGame; "2a" is the branch without a
  // game, "2b" the one that starts one.
  trackLandingPageFtueNoGame: (kind: Kind) =>
    countStep(kind, { kingdom: Taxonomy.click, class: words.landingPage, genus: '2a' }),
  // The game types arrive as one string already; joining several is up to the caller.
  trackLandingPageFtueStartGame: (kind: Kind, kingdom: string, gameTypes: string) =>
    countStep(kind, { kingdom, class: words.landingPage, family: gameTypes, genus: '2b' }),
  // Carries no number: this step is recognised by its family, "fill".
  trackLandingPageFtueFillTheMeter: (kind: Kind, kingdom: string) =>
    countStep(kind, { kingdom, class: words.landingPage, family: words.fill }),
  // Ends the page's tour, not the board's; only the class separates it from
  // trackMinigameFtueComplete.
  trackViewEventFtueComplete: (kind: Kind) => countStep(kind, { kingdom: Taxonomy.complete, class: words.landingPage }),
  // The class is the game type, not the page, so these tooltips stay out of the page's numbered
  // steps.
  trackSoloChallengeFtueTooltip: (kind: Kind, kingdom: string, family: string, value: number, attribute: string) =>
    countStep(kind, { kingdom, class: GameType.SoloSeries, family, genus: words.dooberTooltip, value, attribute }),
  trackViewEventHowToPlayInfo: (kind: Kind, family: string) =>
    countStep(kind, { kingdom: Taxonomy.view, class: words.eventHowToPlay, family }),
  // Calls count directly because its phylum is the dialog for missing resources, not the first-use
  // one that countStep fills in.
  trackSoloChallengeFtuePlay: (kind: Kind, value: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.click,
      phylum: words.oorMinigame,
      class: GameType.SoloSeries,
      family: words.minigameLanding,
      genus: words.playSoloSeries,
      value,
      attribute,
    }),

  // Ads come between

  trackInterstitialAdViewed: (
    kind: Kind,
    source: MinigameInterstitialAdSource,
    flipCount: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.view,
      phylum: words.interstitial,
      class: source,
      genus: String(flipCount),
      value,
      attribute,
    }),
  // Mirrors trackInterstitialAdViewed with another kingdom and the reason as family. Source and
  // flip count sit on the same levels in both, so shown and deferred ads can be compared.
  trackInterstitialAdDeferred: (
    kind: Kind,
    source: MinigameInterstitialAdSource,
    reason: MinigameInterstitialAdDeferralReason,
    flipCount: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: words.defer,
      phylum: words.interstitial,
      class: source,
      family: reason,
      genus: String(flipCount),
      value,
      attribute,
    }),
};
