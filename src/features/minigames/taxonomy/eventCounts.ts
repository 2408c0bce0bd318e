/*
 * Builds the analytics records for what surrounds a board: failures, dialogs, entry points, the
 * event's page, rewards and collections. The kind usually selects the counter through
 * getCounterEvents, so the same action in two events lands in two counters; collection records
 * share one counter and take no kind. Where a kingdom is a parameter, the caller says what was
 * done, such as a view or a click, and the method fixes the rest. Each call sends one record and
 * leaves no state behind.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameListFeatureTaxonomy } from '@/features/games-list';
import type { MinigameEventState } from '../models/MinigameEvent';
import type { MinigameEventType } from '../models/minigameNames';
import { getCounterEvents, getCounterEventsMinigame } from './counters';
import { MinigameEventsFeatureTaxonomy as words, MinigameOutOfResourcesNavigationSource as Source } from './words';

/**
 * A short local name for the signatures below; it adds no type of its own.
 */
type Kind = MinigameEventType;

/** What an event brings to players: its dialogs, its page and the ways there, its rewards. */
export const eventCounts = {
  // What goes wrong

  trackEventLoading: (kind: Kind, status: string, endDate?: string, attribute?: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.error,
      phylum: words.load,
      class: status,
      genus: endDate,
      attribute,
    }),
  // The error takes the class level, as in the two grant errors below, so failures compare on the
  // same level whatever their phylum.
  trackBoardCreationError: (kind: Kind, error: string, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.error,
      phylum: words.board,
      class: error,
      attribute,
    }),
  // The family names the resource that could not be granted, which keeps equal errors for
  // different resources apart.
  trackResourceGrantError: (kind: Kind, error: string, resourceId: string, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.error,
      phylum: words.resource,
      class: error,
      family: resourceId,
      attribute,
    }),
  // Has the shape of trackResourceGrantError plus the letters in the genus; resourceEventId and
  // letters are both strings, so their order matters.
  trackDooberGrantError: (kind: Kind, error: string, resourceEventId: string, letters: string, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.error,
      phylum: words.doober,
      class: error,
      family: resourceEventId,
      genus: letters,
      attribute,
    }),

  // Dialogs

  trackStartOfEventDialog: (kind: Kind, kingdom: string, isStart: boolean, value: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: isStart ? words.eventStart : words.eventRepop,
      value,
      attribute,
    }),
  // The class is the same for both outcomes; whether the player finished is told by the family,
  // "complete" or "incomplete".
  trackEndOfEventDialog: (kind: Kind, kingdom: string, isComplete: boolean, value: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: words.eventEnd,
      family: isComplete ? words.complete : words.incomplete,
      value,
      attribute,
    }),
  // Takes no kind, because it counts under the collections' own counter. Records from different
  // events therefore mix here unless the family tells them apart.
  trackCollectionsEndingDialog: (kingdom: string, family: string, value: number) =>
    count({
      counter: words.collectionsEvents,
      kingdom,
      phylum: Taxonomy.dialog,
      class: words.collectionEnd,
      family,
      value,
    }),
  // Differs from trackEarlyAccessDialog in the class alone; a change to the shape of one probably
  // belongs in the other.
  trackComingSoonDialog: (kind: Kind, kingdom: string, family: string, value: number) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: words.comingSoon,
      family,
      value,
    }),
  // Kingdom and family are neighbouring strings: the first says what was done with the dialog, the
  // second only adds detail.
  trackEarlyAccessDialog: (kind: Kind, kingdom: string, family: string, value: number) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: words.earlyAccess,
      family,
      value,
    }),
  // The source itself is the class, so a dialog opened from the landing page is counted as
  // "landing", not as the "minigame_landing" that getBuythroughTaxonomySource gives. A cost of 0
  // is sent as "0". The kind comes last here, not first.
  trackBuythroughDialog: (
    kingdom: string,
    coinCost: number,
    value: number,
    attribute: string,
    source: Source,
    kind: Kind,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: source,
      family: String(coinCost),
      value,
      attribute,
    }),
  // Only Source.ATUX has a class to itself. Every other source, be it the board, the landing page
  // or the grant, falls into "oor_minigame_atux_buythrough", and so would a newly added one.
  trackPostBuythroughDialog: (kingdom: string, value: number, attribute: string, source: Source, kind: Kind) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: Taxonomy.dialog,
      class: source === Source.ATUX ? words.oorAtuxBuythrough : words.oorMinigameAtuxBuythrough,
      value,
      attribute,
    }),
  // Counted with the play on the board, not with the dialogs around it, so its counter for a word
  // hunt is "word_hunt_minigame".
  trackOutOfResourceDialogView: (kind: Kind) =>
    count({ counter: getCounterEventsMinigame(kind), kingdom: Taxonomy.view, phylum: words.oorMinigame }),

  // Ways in, and the event's page

  trackEventHUD: (kind: Kind, kingdom: string, state: MinigameEventState, resourceAmount: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: words.eventHud,
      class: state,
      value: resourceAmount,
      attribute,
    }),
  // Shares its phylum with trackEventHUD, but puts "chip" where that method puts the event's
  // state.
  trackEventChipIntro: (kind: Kind, kingdom: string, attribute: string) =>
    count({ counter: getCounterEvents(kind), kingdom, phylum: words.eventHud, class: words.chip, attribute }),
  // Class, family and genus pass through unchecked; three strings in a row make the order of
  // arguments the only thing that keeps the levels right.
  trackAtuxCard: (
    kind: Kind,
    kingdom: string,
    klass: string,
    family: string,
    genus: string,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom,
      phylum: words.atux,
      class: klass,
      family,
      genus,
      value,
      attribute,
    }),
  /** `source` is from where the player came, `genus` what the collection's banner says. */
  trackMinigameLanding: (
    kind: Kind,
    source: string,
    state: MinigameEventState,
    value: number,
    attribute: string,
    genus: string,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.view,
      phylum: words.minigameLanding,
      class: source,
      family: state,
      genus,
      value,
      attribute,
    }),
  // The button's wording is worked out from the same arguments that are sent, so value decides the
  // class as well as being recorded.
  trackMinigameLandingCTA: (
    kind: Kind,
    state: MinigameEventState,
    value: number,
    attribute: string,
    isCollection: boolean,
  ) => {
    // Any value but 0 means there is something to play with: 3 gives "landing_cta_play_now", 0
    // gives "landing_cta_see_minigame".
    const play = value ? words.landingCtaPlayNow : words.landingCtaSeeMinigame;
    // A collection takes precedence over the value: with isCollection set, a value of 3 is still
    // counted as "collection_page". The value itself is sent in either case.
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.click,
      phylum: words.minigameLanding,
      class: isCollection ? words.collectionPage : play,
      family: state,
      value,
      attribute,
    });
  },
  // The genus is set only when the tooltip was showing, so taps it prompted can be told from the
  // others; null stands for no tooltip.
  trackProgressCardEarnCTA: (kind: Kind, gameType: string, isWithTooltip: boolean, value: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.click,
      phylum: words.minigameLanding,
      class: words.playMoveFlow,
      family: gameType,
      genus: isWithTooltip ? words.gameModeTooltip : null,
      value,
      attribute,
    }),
  // The class is fixed to the stages, and the event's state goes into the family, as it does for
  // views and clicks on this page.
  trackMinigameLandingScrolling: (kind: Kind, state: MinigameEventState, value: number, attribute: string) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.scroll,
      phylum: words.minigameLanding,
      class: words.stage,
      family: state,
      value,
      attribute,
    }),
  // The one record here whose counter is the general one for flows. The kind moves to the family
  // instead, as "word_hunt_minigame" or "memory_match_minigame", so the event can still be told
  // there.
  trackGameslistCell: (kind: Kind, klass: string, genus: string, value: number, attribute: string) =>
    count({
      counter: Taxonomy.flows,
      kingdom: Taxonomy.gamesList,
      phylum: GameListFeatureTaxonomy.yourMove,
      class: klass,
      family: getCounterEventsMinigame(kind),
      genus,
      value,
      attribute,
    }),

  // Rewards and collections

  trackStageOrEventCompletion: (
    kind: Kind,
    klass: string,
    family: string,
    genus: string,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEvents(kind),
      kingdom: Taxonomy.claim,
      phylum: words.reward,
      class: klass,
      family,
      genus,
      value,
      attribute,
    }),
  // The class says from where the collections were opened; no kind is asked for, as they have a
  // counter in common.
  trackOpenCollections: (source: string, attribute: string) =>
    count({
      counter: words.collectionsEvents,
      kingdom: Taxonomy.view,
      phylum: words.collectionPage,
      class: source,
      attribute,
    }),
  // Redeeming can have several steps, and the kingdom tells them apart while the phylum stays
  // "collection_item".
  trackRedeemCollectionItem: (
    kingdom: string,
    klass: string,
    family: string,
    genus: string,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: words.collectionsEvents,
      kingdom,
      phylum: words.collectionItem,
      class: klass,
      family,
      genus,
      value,
      attribute,
    }),
};
