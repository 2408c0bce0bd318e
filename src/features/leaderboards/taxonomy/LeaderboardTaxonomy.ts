import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { LeaderboardMetric } from '../models/LeaderboardMetric';

const kingdom = Taxonomy.aggregatedLeaderboard;

const board = () => DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
const metricWord = () =>
  board().selectedMetric === LeaderboardMetric.TotalPoints ? Taxonomy.totalPoints : Taxonomy.averageWord;

/** What players do on the boards among friends. */
export class LeaderboardTaxonomy {
  static trackCellClick = (rank: number) =>
    countFlow({
      kingdom,
      phylum: Taxonomy.clicked,
      class: Taxonomy.nameclicked,
      genus: metricWord(),
      value: board().rankForLocalUser,
      attribute: String(rank),
    });

  static trackLeaderboardOpened = () =>
    countFlow({
      kingdom,
      phylum: Taxonomy.entry,
      class: metricWord(),
      genus: String(board().rankForLocalUser),
      value: board().scoreForLocalUser,
    });

  static trackMetricButtonClick = () =>
    countFlow({ kingdom, phylum: Taxonomy.toggles, class: Taxonomy.clicked, family: metricWord() });

  static trackShareClick = () =>
    countFlow({ kingdom, phylum: metricWord(), class: Taxonomy.share, family: Taxonomy.clicked });

  /** `target` is where the player has sent it; empty for nowhere. */
  static trackShareAction = (target: string) =>
    countFlow({
      kingdom: Taxonomy.leaderboard,
      phylum: metricWord(),
      class: Taxonomy.share,
      family: target ? Taxonomy.shared : Taxonomy.cancelled,
      genus: String(board().rankForLocalUser),
      value: board().scoreForLocalUser,
      attribute: target,
    });
}
