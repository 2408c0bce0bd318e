/*
 * Registers the season's sample dialogs and notifications with the debug tools as soon as the
 * module is loaded, and passes on the two menu sections. The samples hold no goods of their own:
 * they take rewards from the season in the store and dress them up as the answer to a claim, which
 * the rewards dialog then reads like a real one.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { SeasonReward } from '@/features/challenges';
import { type ClaimAnswer, PackageUtils } from '@/features/economy';
import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { SeasonPassNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionSeasonBanner } from './DebugMenuSectionSeasonBanner';
export { DebugMenuSectionSeasonPass } from './DebugMenuSectionSeasonPass';

/**
 * Level 1 stands at place 0, so levels 5 to 7 are cut out with `slice(4, 7)`.
 */
const levels = () => DependencyContainer.get(DomainStoreTypes.SeasonPass).rewards;

/** As if the server had just paid them. */
function claimOf(rewards: readonly (SeasonReward | undefined)[]): ClaimAnswer {
  // The key is the place in the list, which keeps entries apart even where free and VIP rewards
  // share a level. A missing reward is skipped and its number stays unused: [undefined, reward]
  // gives only the key "1".
  const entries = rewards.flatMap((reward, place) => {
    if (!reward) return [];
    const { isVip: vip, level, packageIdentifier: package_identifier, packageModel } = reward;
    // A reward without a product map gets an empty package, so it adds nothing to the sums in the
    // dialog.
    const entry = {
      data: { level, vip, package_identifier },
      package: PackageUtils.createProductMap(packageModel) ?? {},
    };
    return [[String(place), [entry]] as const];
  });
  return Object.fromEntries(entries);
}

/** Levels from 1, as players count them. */
const between = (first: number, last: number) =>
  claimOf(
    levels()
      .slice(first - 1, last)
      .flatMap(({ rewardFree, rewardVip }) => [rewardFree, rewardVip]),
  );
/**
 * Level 11 is read from place 10. A level that the season does not have gives undefined, which
 * `claimOf` drops.
 */
const ofVip = (...chosen: readonly number[]) => claimOf(chosen.map(level => levels()[level - 1]?.rewardVip));

// The dialog's module is imported through a function, and each sample gets the component from it.
// Rewards are read inside the samples, so registering needs no season.
registerDebugDialogs(
  () => import('../rewards/SeasonPassRewardsDialog'),
  {
    'Season Rewards: one level': ({ SeasonPassRewardsDialog }) => (
      <SeasonPassRewardsDialog rewards={ofVip(11)} level={10} />
    ),
    'Season Rewards: a box': ({ SeasonPassRewardsDialog }) => (
      <SeasonPassRewardsDialog rewards={between(5, 7)} level={9} mysteryBoxOpenAnimation="mystery_box_gold_06" />
    ),
    'Season Rewards: two levels': ({ SeasonPassRewardsDialog }) => (
      <SeasonPassRewardsDialog rewards={between(11, 12)} claimAllTiersFromTo={[11, 12]} />
    ),
    'Season Rewards: all levels': ({ SeasonPassRewardsDialog }) => (
      <SeasonPassRewardsDialog rewards={between(1, levels().length)} claimAllTiersFromTo={[1, levels().length]} />
    ),
    'Season Rewards: frames alone': ({ SeasonPassRewardsDialog }) => (
      <SeasonPassRewardsDialog rewards={ofVip(12, 20)} claimAllTiersFromTo={[12, 20]} />
    ),
  },
  { isMultiStep: true },
);

registerDebugDialogs(() => import('../sale/success/successDialogs'), {
  'Season Pass Ads Free Reward Dialog': ({ SeasonPassVipAdsFreeRewardDialog }) => (
    <SeasonPassVipAdsFreeRewardDialog hasMoreDialogsInFlow={false} />
  ),
});

// Goes through the values of the type list, so a type added there gets its debug entry without a
// change here.
for (const type of Object.values(SeasonPassNotificationType)) {
  debugNotifications.register({
    title: `Season: ${type}`,
    // A function, so each request gets an identifier object of its own.
    request: () => ({
      identifier: {
        feature: LocalNotificationFeature.SeasonPass,
        type,
        contentIdentifier: kDebugContentIdentifier,
      },
    }),
  });
}
