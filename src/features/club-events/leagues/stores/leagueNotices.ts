/*
 * Plans the reminders that a league week is about to end, and supplies the texts and action each
 * one carries. endingSoonNotices gives every lead time an identifier built from its index, and
 * endingSoonNotice later recognises that identifier to choose the wording. The two are tied only
 * by identifierAt, so both have to keep using it.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { WeekNotices } from '@/features/leaderboards';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { GuildsLeaderboardNotificationType } from '@/shell/notifications/local/notificationTypes';
import '../texts/leagueTexts';

/** How long before the end of a week its members are reminded. */
const times = [kDayInMillis, 2 * kHourInMillis] as const;
/**
 * The index is the place in times: 0 is the notice a day ahead, 1 the one two hours ahead.
 * Swapping the times alone would put the day title on the later notice.
 */
const identifierAt = (index: number) => `GuildsLeaderboardEndingSoon_${index}`;

export const endingSoonNotices = (): WeekNotices =>
  new WeekNotices(
    LocalNotificationFeature.GuildsLeaderboard,
    times.map((before, index) => ({
      type: GuildsLeaderboardNotificationType.EndingSoon,
      contentIdentifier: identifierAt(index),
      before,
    })),
  );

const openLeague = () =>
  void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
    qv_action: DeepLinkAction.Navigate,
    qv_screen: DeepLinkScreen.GuildsLeaderboard,
    qv_tab: DeepLinkGuildsTab.Leaderboard,
  });

export const endingSoonNotice = ({ contentIdentifier }: LocalNotificationIdentifier): LocalNotificationConfig => ({
  // Texts are looked up when info is called, not when the config is built. Any identifier except
  // that of index 0 gets the hours title.
  info: () => ({
    title: loc(
      contentIdentifier === identifierAt(0) ? 'guilds_league_notice_day_title' : 'guilds_league_notice_hours_title',
    ),
    message: loc('guilds_league_notice_message'),
  }),
  action: openLeague,
});
