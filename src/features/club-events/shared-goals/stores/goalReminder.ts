/*
 * Supplies a local notification about the shared goals: when it is due, what it says and where it
 * leads. The bare import of the texts runs that module for its side effects.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { WeekNotices } from '@/features/leaderboards';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { GuildsSharedGoalsNotificationType } from '@/shell/notifications/local/notificationTypes';
import '../texts/sharedGoalTexts';

/** On the goal's last day, for members who have yet to claim something. */
export const goalReminder = (): WeekNotices =>
  new WeekNotices(LocalNotificationFeature.GuildsSharedGoals, [
    { type: GuildsSharedGoalsNotificationType.RewardEndingSoon, before: kDayInMillis },
  ]);

export const goalReminderConfig: LocalNotificationConfig = {
  // A function, so loc picks the wording when info is called and not when this module loads.
  info: () => ({
    title: loc('guilds_shared_goal_reminder_title'),
    message: loc('guilds_shared_goal_reminder_message'),
  }),
  // The store is looked up at the call, and void drops the result, so nothing here waits for the
  // navigation.
  action: () =>
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.PersonalGoalsScreen,
    }),
};
