/*
 * Maps three kinds of local notification to their configs, each made by the same builder from a
 * text, a picture and a word for the analytics. The record is partial, so looking up another kind
 * gives undefined, which callers have to expect.
 */
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { QuickPlayEventLocalNotificationType } from '@/shell/notifications/local/notificationTypes';
import { kEndingSoonLocalNotificationTimeOffset } from '../leaderboard/QuickPlayEventsLeaderboardStore';
import { QPEFeatureTaxonomy } from '../QuickPlayEventsTaxonomy';
import { quickPlayNotice } from './quickPlayNotice';

const { EndingSoon, EndOfWeek, EnergyRefilled } = QuickPlayEventLocalNotificationType;

/** What quick play tells players who are away, by its kind. */
export const notices: Readonly<Partial<Record<string, LocalNotificationConfig>>> = {
  [EnergyRefilled]: quickPlayNotice({
    message: () => loc('lrm3_quick_play_events_energy_refilled_inline_notification'),
    picture: () => Images.qpe_icon_ticket_small,
    word: QPEFeatureTaxonomy.energyRefill,
  }),
  [EndingSoon]: quickPlayNotice({
    // The number in the text is the constant that the leaderboard store exports, so changing it
    // there changes what players read here too.
    message: () =>
      sprintf(loc('lrm3_quick_play_events_ending_soon_notification'), kEndingSoonLocalNotificationTimeOffset),
    picture: () => Images.icon_medal_gold,
    word: QPEFeatureTaxonomy.endingSoon,
  }),
  [EndOfWeek]: quickPlayNotice({
    message: () => loc('lrm3_quick_play_events_rewards_ready_notification'),
    picture: () => Images.icon_medal_gold,
    word: QPEFeatureTaxonomy.endOfWeek,
  }),
};
