import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Stored links carry some of these words: none may change. */
export const FeatureTaxonomy = {
  autoScroll: 'auto_scroll',
  levelDisplayed: 'level_displayed',
  userScroll: 'user_scroll',
} as const;

const currentSeason = () => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge;

/** The season that runs, and how far the player is in it. */
const standing = () => {
  const season = currentSeason();
  return season ? { class: String(season.id), genus: String(season.displayLevel) } : {};
};

/** What players do in the season. */
export class SeasonPassTaxonomy {
  /** Levels count from 1 here. */
  static trackScrollLevelDisplayed = (level: number, byUser: boolean): void =>
    count({
      counter: Taxonomy.seasonPass,
      kingdom: Taxonomy.scroll,
      phylum: FeatureTaxonomy.levelDisplayed,
      family: byUser ? FeatureTaxonomy.userScroll : FeatureTaxonomy.autoScroll,
      value: level,
      ...standing(),
    });
}
