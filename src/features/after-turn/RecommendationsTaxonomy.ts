/*
 * Counts the opponents that the app recommends, with the place as the phylum, so that places can
 * be compared. Both kinds of event go through `countPlace` and differ in their class: one is a
 * player who was seen, the other the repeats in a list. Five players, two of them repeated, after
 * a list of four give family '5', genus '2' and value 4.
 */
import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Where the app recommends opponents. */
export const RecommendationSurfacingPoint = {
  MotdAtux: 'motd_atux',
  MotdGamesList: 'motd_games_list',
  DiscoverAtux: 'discover_atux',
  PickMyMatchAtux: 'pick_my_match_atux',
  DiscoverFriends: 'discover_friends',
  DiscoverGamesList: 'discover_games_list',
} as const;
/**
 * Derived from the values above, so a new place needs to be added only there.
 */
export type RecommendationSurfacingPoint =
  (typeof RecommendationSurfacingPoint)[keyof typeof RecommendationSurfacingPoint];

export const RecommendationsFeatureTaxonomy = {
  recommendations: 'recommendations',
  duplicateFound: 'duplicate_found',
} as const;

const countPlace = (phylum: RecommendationSurfacingPoint, words: CountWords): void =>
  count({
    counter: Taxonomy.sessionStats,
    kingdom: RecommendationsFeatureTaxonomy.recommendations,
    phylum,
    ...words,
  });

/** The players whom the app recommends, and where. */
export class RecommendationsTaxonomy {
  /**
   * `find` may come back without a store, and the event is then counted with no family rather than
   * lost.
   */
  static trackMatchOfTheDay = (place: RecommendationSurfacingPoint, plid: number): void =>
    countPlace(place, {
      class: Taxonomy.view,
      family: DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.motdGameCreateType,
      genus: String(plid),
    });

  /** `lastCount`: how many players this place had the last time. */
  static trackRepeats = (
    place: RecommendationSurfacingPoint,
    playerCount: number,
    repeatCount: number,
    lastCount: number,
  ): void =>
    countPlace(place, {
      class: RecommendationsFeatureTaxonomy.duplicateFound,
      family: String(playerCount),
      genus: String(repeatCount),
      value: lastCount,
    });
}
