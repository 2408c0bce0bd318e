import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { SoloChallengeFeatureTaxonomy as Source } from '@/features/solo-challenge';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { SeasonPassNotificationType as Type } from '@/shell/notifications/local/notificationTypes';
import { whenSeasonRuns } from '../stores/whenSeasonRuns';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';
import './texts/noticeTexts';

const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);
const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);

const openPath = (source: string = Source.notifLocalNotif) => screens().showScreenWithSeasonPassTab(undefined, source);
const openGoals = () => screens().showScreenWithPersonalGoalsTab(undefined, Source.notifLocalNotif);

/** All that the VIP side has, or the reward at the end of it. */
async function openOffer(): Promise<void> {
  const isSamePlayer = samePlayer();
  await openPath(Source.endingSoonLocalNotif);
  const { hasVIPForCurrentSeason, passOffers, rewardsWithoutBonus } = season();
  if (hasVIPForCurrentSeason || !isSamePlayer()) return;
  const last = rewardsWithoutBonus.at(-1);
  if (passOffers.bundleChoiceEnabled) await screens().showVIPUnlockDialog(SeasonPassPurchaseDialogTaxonomy.LocalNotif);
  else if (last) await screens().showVIPUpsellDialog(last);
}

/** The keys of title and message, and where a press leads. */
type Notice = readonly [title: string, message: string, open: () => unknown];

const notices: ReadonlyMap<string, Notice> = new Map<string, Notice>([
  [
    Type.ClaimRewardAvailable,
    ['season_pass_notif_claim_reward_title', 'season_pass_notif_claim_reward', () => openPath()],
  ],
  [Type.ClaimKeysAvailable, ['season_pass_notif_claim_keys_title', 'season_pass_notif_claim_keys', openGoals]],
  [Type.EndingSoon, ['season_pass_notif_ending_soon_title', 'season_pass_notif_ending_soon', openOffer]],
  [Type.EndingSoonVIP, ['season_pass_notif_ending_soon_title', 'season_pass_notif_ending_soon_vip', () => openPath()]],
  [Type.Reminder, ['season_pass_notif_reminder_title', 'season_pass_notif_reminder', () => openPath()]],
  [Type.ReminderVIP, ['season_pass_notif_reminder_title', 'season_pass_notif_reminder_vip', () => openPath()]],
]);

/** What the season's notifications say, and where they lead. */
export function getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
  const notice = notices.get(type);
  if (!notice) return null;
  const [title, message, open] = notice;
  return {
    info: () => {
      const name = season().currentSeasonPassChallenge?.localizedSeasonName ?? '';
      return { title: sprintf(loc(title), name), message: loc(message) };
    },
    action: async () => {
      SeasonPassTaxonomy.trackNotificationClicked(type);
      if (await whenSeasonRuns()) await open();
    },
  };
}
