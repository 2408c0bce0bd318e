/*
 * Names the events that are counted around the badge case, so that callers pass only what varies.
 * It keeps no state, and the store, the cells and the screen call it directly.
 */
import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const badgeCase = 'badge_case';

/** What players do with their badges. */
export class BadgeCaseTaxonomy {
  static trackFilterOptionSelected = (filter: string) =>
    countFlow({ kingdom: badgeCase, phylum: 'filter', class: Taxonomy.clicked, family: filter });
  /**
   * The store drops the filter before it opens a case, so this is the number of all the badges
   * known by then.
   */
  static trackViewBadgeCase = (badges: number) =>
    countFlow({ kingdom: badgeCase, class: Taxonomy.viewed, genus: String(badges) });
  /**
   * Somebody else's case is counted under profiles, with the player's id as the value.
   */
  static trackViewOpponentBadgeCase = (userId: number) =>
    count({
      counter: Taxonomy.profiles,
      kingdom: 'other_profile_screen',
      phylum: Taxonomy.viewed,
      class: 'opp_badge_case',
      value: userId,
    });
  static trackBadgesFAQButtonClicked = () =>
    countFlow({ kingdom: 'badge_section', phylum: 'faq_button', class: Taxonomy.clicked });
  static trackBadgeCaseBadgeClicked = (name: string) =>
    countFlow({ kingdom: badgeCase, phylum: 'badge_icon', class: Taxonomy.clicked, family: name });
  /** `family` is the kind of challenge. */
  static onBadgeCaseCarouselClicked = (family: string) =>
    countFlow({ kingdom: badgeCase, phylum: 'banner', class: Taxonomy.clicked, family });
}
