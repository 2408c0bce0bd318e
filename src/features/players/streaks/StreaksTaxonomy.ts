import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The words for play streaks in the analytics. `gameboard` and `gamelist` also say where a dialog was asked for. */
export const FeatureTaxonomy = {
  expiring: 'expiring',
  gameboard: 'gameboard',
  gamelist: 'gamelist',
  normal: 'normal',
  streaks: 'streaks',
  streaksDialog: 'streaks_dialog',
} as const;

const countDialog = (details: { phylum: string; genus: string; class?: string }) =>
  count({
    counter: FeatureTaxonomy.streaks,
    kingdom: FeatureTaxonomy.streaksDialog,
    ...details,
  });

/** What is counted of the streaks' dialogs. */
export class StreaksTaxonomy {
  static trackInfoDialogView = (phylum: string) =>
    countDialog({ phylum, class: FeatureTaxonomy.normal, genus: Taxonomy.view });

  static trackExpiringDialogView = (phylum: string) =>
    countDialog({ phylum, class: FeatureTaxonomy.expiring, genus: Taxonomy.view });

  static trackStreakInfoButtonPress = () => countDialog({ phylum: Taxonomy.dialog, genus: Taxonomy.click });
}
