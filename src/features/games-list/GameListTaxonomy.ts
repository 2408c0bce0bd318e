/*
 * Turns views and touches on the games list into analytics records. Each method fills the fixed
 * fields (kingdom, phylum, class, family, genus, value, attribute) and sends them through
 * `countFlow`, or through `count` where a record names its own counter. Small helpers shape solo
 * challenges and memories, so that records about the same thing agree. The class keeps no state,
 * and its methods can be called in any order.
 */
import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GameModel } from '@/features/games';
import type { PresenceStore } from '@/features/players';

/** The games list's own words. */
export const GameListFeatureTaxonomy = {
  /** Before the number of a solo challenge's replays. */
  replayPrefix: 'replay_',
  yourMove: 'your_move',
  theirMove: 'their_move',
  present: 'present',
  notPresent: 'not_present',
  memories: 'memories',
  memoriesDialog: 'memories_dialog',
  matchOfTheDay: 'match_of_the_day',
  activeGames: 'active_games',
  continue: 'continue',
  rematch: 'rematch',
  firstMatch: 'first_match',
  featureCarousel: 'feature_carousel',
  inGameEvents: 'in_game_events',
  teamVsTeam: 'team_vs_team',
  referrals: 'referrals',
  wotd: 'wotd',
  soloSeries: 'solo_series',
  flashSoloSeries: 'flash_solo_series',
  event_cell: 'event_cell',
  flashEvents: 'flash_events',
  casualGame: 'casual_game',
  offers: 'offers',
  subscriptions: 'subscriptions',
  watchToEarn: 'watch_to_earn',
  wordHunt: 'word_hunt',
  memoryMatch: 'memory_match',
} as const;

const words = GameListFeatureTaxonomy;
const { gamesList, status } = { ...Taxonomy };

interface SoloChallenge {
  readonly challengeInfo: string;
  readonly replays: number;
}

interface Memory {
  readonly memory_type: string;
  readonly rivalry_metric: string;
  readonly user_id: number;
}

/**
 * Three replays become "replay_3", none "replay_0".
 */
const replaysOf = ({ replays }: SoloChallenge) => `${words.replayPrefix}${replays}`;

/**
 * Shared by all memory records, so that the type, metric and user stand in the same fields in
 * each. Callers spread it into their own record.
 */
const memoryFields = ({ memory_type, rivalry_metric, user_id }: Memory) => ({
  family: memory_type,
  genus: rivalry_metric,
  value: user_id,
});

/** Counts what players see and touch on the games list. */
export class GameListTaxonomy {
  static trackGameCellPress(presenceStore: Pick<PresenceStore, 'isOnline'>, game: GameModel) {
    // Without an opponent, presence is not asked: the game counts as "not_present" with the value
    // 0. An id of 0 would be treated the same way.
    const opponentId = game.opponent?.id;
    countFlow({
      kingdom: gamesList,
      phylum: game.isLocalPlayersTurn ? words.yourMove : words.theirMove,
      class: Taxonomy.clicked,
      family: opponentId && presenceStore.isOnline(opponentId) ? words.present : words.notPresent,
      value: opponentId ?? 0,
      attribute: String(game.id),
    });
  }

  static trackPullToRefresh(): void {
    countFlow({ kingdom: gamesList, phylum: 'pull_to_refresh' });
  }

  /** `source` says where the cell stands. */
  static trackDooberEventsCarouselCellPress({ name }: { readonly name: string }, source: string): void {
    countFlow({
      kingdom: words.featureCarousel,
      phylum: words.event_cell,
      class: Taxonomy.clicked,
      family: source,
      genus: name,
    });
  }

  static trackRematchPress(): void {
    countFlow({ kingdom: gamesList, phylum: words.rematch, class: Taxonomy.clicked });
  }

  /**
   * An undefined or empty `phylum` or `family` is left out of the record altogether, because
   * spreading a falsy value here adds no key.
   */
  static trackFeatureCarouselViewed(phylum: string | undefined, family?: string): void {
    const kingdom = words.featureCarousel;
    countFlow({
      kingdom,
      class: Taxonomy.viewed,
      ...(phylum && { phylum }),
      ...(family && { family }),
    });
  }

  /** One of the makers' promotions. `source` says where it stands. */
  static trackFeatureCarouselPress(featureId: string, source: string): void {
    countFlow({ kingdom: words.featureCarousel, phylum: featureId, class: Taxonomy.clicked, family: source });
  }

  static trackSoloChallengeTheirTurnCellPress(challenge: SoloChallenge): void {
    countFlow({
      kingdom: gamesList,
      phylum: words.yourMove,
      class: replaysOf(challenge),
      family: Taxonomy.clicked,
      genus: '2',
      value: -1,
      attribute: challenge.challengeInfo,
    });
  }

  /**
   * Relies on `this` being the class: call it as
   * `GameListTaxonomy.trackSoloChallengeCellStatePress(...)`, since a detached reference would not
   * find `countChallenge`. The same goes for the view below.
   */
  static trackSoloChallengeCellStatePress(challenge: SoloChallenge, family: string, cost: string) {
    this.countChallenge(challenge, { family, cost, phylum: Taxonomy.clicked, verb: Taxonomy.click });
  }

  /**
   * The cost may be missing here, in which case only the flow record is sent.
   */
  static trackSoloChallengeCellStateView(challenge: SoloChallenge, family: string, cost?: string) {
    this.countChallenge(challenge, { family, cost, phylum: Taxonomy.viewed, verb: Taxonomy.view });
  }

  /** What can be had for coins is counted under its price too. */
  private static countChallenge(
    challenge: SoloChallenge,
    { family, cost, phylum, verb }: Record<'family' | 'phylum' | 'verb', string> & { cost: string | undefined },
  ): void {
    // Serves as the class of the flow record and as the kingdom of the price record, which ties
    // the two together.
    const replays = replaysOf(challenge);
    const genus = challenge.challengeInfo;
    countFlow({
      kingdom: gamesList,
      phylum,
      class: replays,
      family,
      genus,
      attribute: cost || '0',
    });
    // Undefined and "" end here, with "0" as the attribute above. The string "0" is not empty, so
    // it goes on and is counted with the value 0.
    if (!cost) return;
    // With the family "retry" and the cost "50", the class is "retry_available_cost" and the value
    // 50. `parseInt` stops at the first sign that is no digit, so the cost must come without
    // separators: "1,000" would count as 1.
    count({
      counter: Taxonomy.currency,
      kingdom: replays,
      phylum: gamesList,
      class: `${family}_available_cost`,
      family: verb,
      genus,
      value: Number.parseInt(cost, 10),
    });
  }

  /**
   * One press leaves two records with the same kingdom and phylum: a flow record whose value is
   * fixed at 0, and a status record that carries the given value and the ads-free setting as text.
   */
  static trackMOTDCellPress(adsFree: string | number | boolean, value: number): void {
    const cell = { kingdom: gamesList, phylum: words.matchOfTheDay };
    countFlow({ ...cell, class: words.activeGames, value: 0 });
    count({ ...cell, counter: status, class: Taxonomy.adsFree, genus: String(adsFree), value });
  }

  static trackMemoriesCellClicked(memory: Memory): void {
    const record = { kingdom: gamesList, phylum: words.memories, class: Taxonomy.clicked };
    countFlow({ ...record, ...memoryFields(memory) });
  }

  /**
   * Goes to the status counter through `count`, whereas the other memory records go through
   * `countFlow`.
   */
  static trackMemoriesCellShownOnGameList(memory: Memory): void {
    const record = { kingdom: gamesList, phylum: words.memories, class: Taxonomy.viewed };
    count({ counter: status, ...record, ...memoryFields(memory) });
  }

  /**
   * The dialog's records have a kingdom of their own, which sets them apart from those of the cell
   * on the list.
   */
  static trackMemoriesDialogViewed(memory: Memory): void {
    const record = { kingdom: words.memoriesDialog, phylum: words.memories, class: Taxonomy.viewed };
    countFlow({ ...record, ...memoryFields(memory) });
  }

  /** `attribute` is the player's answer. */
  static trackMemoriesDialogClicked(memory: Memory, attribute: string): void {
    const record = { kingdom: words.memoriesDialog, phylum: words.memories, class: Taxonomy.clicked };
    countFlow({ ...record, ...memoryFields(memory), attribute });
  }

  /**
   * The order of the spread matters: `family` comes last and replaces the memory's type from
   * `memoryFields`. This record therefore holds the given family, with the metric and user
   * unchanged.
   */
  static trackMemoriesCellHiddenFromGameList(memory: Memory, family: string): void {
    const record = { kingdom: gamesList, phylum: words.memories, class: Taxonomy.dismissed };
    countFlow({ ...record, ...memoryFields(memory), family });
  }
}
