import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { AppInfoService } from '@/core/build/AppInfoService';

/** Counts what players touch on the card of the week's challenge. */
export class WeeklyChallengeTaxonomy {
  static trackWeeklyChallengeCellPress = () =>
    countFlow({ kingdom: Taxonomy.gamesList, phylum: 'weekly_challenge', class: Taxonomy.clicked });

  static trackWeeklyChallengeFacePilePress = (count: number) =>
    countFlow({
      kingdom: 'weekly_challenge_gameslist_facepile',
      phylum: Taxonomy.click,
      genus: String(count),
      value: 4,
      attribute: AppInfoService.fullAppVersion(),
    });
}
