import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { LeaderboardMetric } from '../models/LeaderboardMetric';
import type { RewardedLeaderboardsStatus } from '../rewarded/RewardedLeaderboardsStatus';

export const RewardedLeaderboardsTaxonomyConsts = {
  rewardedLeaderboardResultsDialog: 'rewarded_leaderboard_results_dialog',
  rewardedLeaderboardRewardsResultsDialog: 'rewarded_leaderboard_rewards_results_dialog',
  rewardedLeaderboardIntroDialog: 'rewarded_leaderboard_intro_dialog',
} as const;

const kingdom = 'rewarded_leaderboard';

/** What players do on the week's board. Players who are on none have neither rank nor score. */
export class RewardedLeaderboardsTaxonomy {
  static trackLeaderboardEntry = (
    rank: number | undefined,
    status: RewardedLeaderboardsStatus,
    rows: number | undefined,
    score: number | undefined,
  ) =>
    countFlow({
      kingdom,
      phylum: Taxonomy.entry,
      class: status,
      family: String(rank ?? ''),
      genus: String(rows ?? ''),
      value: score,
    });

  static trackResultsDialogInteraction = (
    interaction: string,
    tier: string | undefined,
    rank: number | undefined,
    dialog: string,
    bucket: string | undefined,
    score: number | undefined,
  ) =>
    countFlow({
      kingdom,
      phylum: dialog,
      class: interaction,
      family: tier,
      genus: String(rank ?? ''),
      value: score,
      attribute: bucket,
    });

  static trackGrantingRewardsGrantInteraction = (packageId: string, interaction: string) =>
    countFlow({ kingdom, phylum: 'rewards', class: interaction, attribute: packageId });

  static trackShareAction = (
    rank: number | undefined,
    score: number | undefined,
    target: string,
    metric: LeaderboardMetric,
  ) =>
    countFlow({
      kingdom,
      phylum: metric,
      class: Taxonomy.share,
      family: target ? Taxonomy.shared : Taxonomy.cancelled,
      genus: String(rank ?? ''),
      value: score,
      attribute: target,
    });

  static trackEOWNotifClick = (tier: string | undefined) =>
    countFlow({ kingdom, phylum: Taxonomy.localNotif, class: Taxonomy.clicked, family: tier });
  static trackEOWInlineNotificationViewed = (route: string | undefined) =>
    countFlow({ kingdom, phylum: Taxonomy.inline, class: Taxonomy.viewed, family: route });
  static trackIntroFTUEView = (dialog: string) => countFlow({ kingdom, phylum: dialog, class: Taxonomy.viewed });
}
