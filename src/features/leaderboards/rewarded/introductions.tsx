/*
 * Introduces the weekly board in an overlay, with one version for boards that give rewards and one
 * for those that do not. The caller picks by a flag, the dialog store shows the chosen overlay,
 * and the returned promise lets the caller wait until it is gone. Both overlays record themselves
 * as seen when they mount, each under a mark of its own, so closing them records nothing more
 * here.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import {
  RewardedLeaderboardsTaxonomy,
  RewardedLeaderboardsTaxonomyConsts,
} from '../taxonomy/RewardedLeaderboardsTaxonomy';
import '../texts/leaderboardTexts';

/**
 * Made once, so that every render passes the same array.
 */
const animationOverrides = [kMiddleContentStandardScaleAnimation];
const store = () => DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);

/** What the week's board is, before the first visit. */
export function RewardedLeaderboardsIntroFTUEDialog() {
  // Tied to mounting and not to rendering, so a redraw neither marks nor reports a second view.
  useMountEffect(() => {
    void store().setFTUESeen();
    RewardedLeaderboardsTaxonomy.trackIntroFTUEView(RewardedLeaderboardsTaxonomyConsts.rewardedLeaderboardIntroDialog);
  });
  return (
    <StandardOverlay
      subtitle={loc('rewarded_leaderboards_intro_ftue_title')}
      title={loc('rewarded_leaderboards_intro_ftue_title_secondary')}
      middleContent={<Image source={Images.image_leaderboard_ftue_overlay} />}
      message={loc('rewarded_leaderboards_intro_ftue_content')}
      animationOverrides={animationOverrides}
      buttonText={loc('rewarded_leaderboards_intro_ftue_cta')}
    />
  );
}

/** The same where the first places bring something. */
export function RewardedLeaderboardsIntroFTUEWithRewards() {
  // Sets a different mark from the overlay without rewards. The void keeps the promise from
  // becoming the effect's return value.
  useMountEffect(() => void store().setRewardsFTUESeen());
  return (
    <StandardOverlay
      subtitle={loc('rewarded_leaderboards_intro_ftue_title')}
      title={loc('rewarded_leaderboards_intro_ftue_title_secondary')}
      middleContent={<Image source={Images.image_leaderboard_ftue_overlay_3} />}
      message={loc('rewarded_leaderboards_intro_ftue_rewards')}
      animationOverrides={animationOverrides}
      buttonText={loc('rewarded_leaderboards_intro_ftue_cta')}
    />
  );
}

/** Settles when the player has closed it. */
export const showIntroduction = (hasRewards: boolean): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() =>
    hasRewards ? <RewardedLeaderboardsIntroFTUEWithRewards /> : <RewardedLeaderboardsIntroFTUEDialog />,
  ).whenDismissed;
