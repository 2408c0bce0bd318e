import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ClaimType } from '@/features/economy';
import { isFlagSet } from '@/features/players';
import { drawerReminders, drawerSections, grantedBoxes, type MysteryBoxModel } from '@/features/rewards';
import { featurePart } from '@/ui/featurePart';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { DailyGoalsTaxonomy } from '../DailyGoalsTaxonomy';
import './texts/dailyTexts';

const DailyGoals = featurePart('RewardDrawerContentDailyGoals', () => import('./RewardDrawerContentDailyGoals'));

const challenge = () => DependencyContainer.find(DomainStoreTypes.Challenges)?.currentDailyGoalChallenge;

/** The box does not say which goal has paid it. */
function countReward({ packageId }: MysteryBoxModel): void {
  const goal = challenge()?.progress.find(({ completed, rewards }) => completed && rewards.claimables[0] === packageId);
  if (goal) DailyGoalsTaxonomy.trackRewardClaimedForGoal(goal);
}

/** For players without goals of their own: a few for the day, the same for all, in the drawer on home. */
export function registerDailyGoals(): void {
  drawerSections.register({
    kind: 'dailyGoals',
    rank: () => (challenge() ? (challenge()?.isCompleted ? 5 : 3) : undefined),
    Component: DailyGoals,
  });
  grantedBoxes.register({
    claimType: ClaimType.DailyGoal,
    feature: 'daily_goals',
    title: () => loc('daily_goals_box_title'),
    onAnnounced: countReward,
  });
  const reminder = drawerReminders(() => Boolean(challenge()));
  scheduledPopups.register(
    reminder(ScheduledPopup.DailyGoals, () => {
      const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser;
      return player !== null && !isFlagSet(player.daily_goals_milestone1_seen);
    }),
  );
}
