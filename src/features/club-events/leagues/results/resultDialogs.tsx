/*
 * Holds the dialogs of the results flow, which WeekResults imports on demand and shows one after
 * another through the shared dialog store. The loading page stays up while the claim, the film and
 * the box dialog are fetched; then come the results and, if their button was pressed, the rewards.
 * Each step waits for its dialog to be dismissed and learns from a flag set in the press handler
 * whether the player pressed or merely left. The last button in the chain brings up the league
 * tab.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { LeaderboardsRewardsDialog } from '@/features/leaderboards';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import type { GuildRolloverEvaluationSummary } from '../models/WeekSummary';
import { GuildsLeaderboardFeatureTaxonomy as words } from '../taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy as Taxonomies } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';
import { GuildsLeaderboardResultsDialog } from './GuildsLeaderboardResultsDialog';
import { type ClubReward, hasRewardsIn } from './WeekResults';

type Summary = GuildRolloverEvaluationSummary | undefined;

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const showLeague = () => DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowGuildsLeaderboardTab);

/** What opens boxes. */
export const load = (): Promise<void> => LeaderboardsRewardsDialog.load();

/**
 * Hands back the dialog itself and not its end, because the caller has to dismiss it and to notice
 * when the player has left it.
 */
export const showLoading = () =>
  dialogs().show(() => <LoadingPageDialog text={loc('guilds_leaderboard_evaluating_results')} />);

export const showFailure = (): Promise<void> =>
  dialogs().show(() => (
    <StandardDialog
      title={loc('guilds_eow_failed_title')}
      message={loc('guilds_eow_failed_message')}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

interface Results {
  readonly reward: ClubReward;
  /** The film of the tier's badge, on the device. */
  readonly film: string | undefined;
  readonly summary: Summary;
}

/** Answers whether the player has pressed its button. */
export async function showResults({ film, reward, summary }: Results): Promise<boolean> {
  // Read once before the dialog opens, so the name and tier on it stay the same even if the
  // player's club changes meanwhile.
  const guild = DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild;
  // Stays false when the dialog goes away without a press. The caller then stops, and the results
  // are not marked as seen.
  let hasPressed = false;
  const press = () => {
    hasPressed = true;
    // Without rewards this is the last dialog, so its button already leads to the league.
    // Otherwise showRewards does that at its own end.
    if (!hasRewardsIn(reward)) showLeague();
  };
  await dialogs().show(() => (
    <GuildsLeaderboardResultsDialog
      tier={guild?.tier}
      guildName={guild?.name ?? ''}
      lastEvaluationSummary={summary}
      reward={reward}
      videoSource={film ? { uri: film } : undefined}
      onPress={press}
    />
  )).whenDismissed;
  return hasPressed;
}

/** Goods first, then the box. The last button leads to the new week. It ends when the player goes elsewhere. */
export async function showRewards(reward: ClubReward, summary: Summary, isDebug: boolean): Promise<void> {
  const { coin_products = [], package_products = [], package_thumbnail } = reward;
  // A debug run ends where it began, without switching to the league tab.
  const finish = () => !isDebug && showLeague();
  const texts = { title: loc('guilds_reward_title'), subtext: loc('guilds_reward_subtitle') };
  const hasBox = package_products.length > 0;
  // With no goods there is no first button to press, so this starts as true and lets a reward that
  // is only a box pass the check below.
  let hasPressed = coin_products.length === 0;
  if (coin_products.length > 0) {
    await dialogs().show(() => (
      <LeaderboardsRewardsDialog
        {...texts}
        rewards={{ coin_products }}
        buttonText={loc(hasBox ? 'guilds_reward_cta_continue' : 'guilds_reward_cta_new_week')}
        onMount={() => Taxonomies.trackLeaderboardResultRewardViewed(summary, words.singleReward)}
        onClick={() => {
          hasPressed = true;
          Taxonomies.trackLeaderboardResultRewardClicked(summary, words.singleReward);
          // If a box follows, opening the league now would come too early; the box dialog's button
          // does it.
          if (!hasBox) finish();
        }}
      />
    )).whenDismissed;
  }
  // With goods and a box, closing the goods dialog without a press leaves hasPressed false, and
  // the box is not shown.
  if (!hasBox || !hasPressed) return;
  // Tracked as viewed twice: as a mystery box on mount, and as a combined reward once its contents
  // have been seen. The click counts for the combined reward.
  await dialogs().show(() => (
    <LeaderboardsRewardsDialog
      {...texts}
      rewards={{ package_products }}
      mysteryBoxAssetName={package_thumbnail}
      buttonText={loc('guilds_reward_cta_new_week')}
      onMount={() => Taxonomies.trackLeaderboardResultRewardViewed(summary, words.mysteryBox)}
      onSeenReward={() => Taxonomies.trackLeaderboardResultRewardViewed(summary, words.combinedReward)}
      onClick={() => {
        Taxonomies.trackLeaderboardResultRewardClicked(summary, words.combinedReward);
        finish();
      }}
    />
  )).whenDismissed;
}
