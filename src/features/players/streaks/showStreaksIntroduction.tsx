import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { StreaksFTUEDialog } from './streakDialogs';

/** Opens the introduction, and leaves a message about streaks in the inbox where there is one. */
export function showStreaksIntroduction(): void {
  leaveMessage();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <StreaksFTUEDialog />);
}

function leaveMessage(): void {
  const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
  if (!inboxStore?.enabled) return;
  const domain = DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain');
  const startTimestamp = TimeUtils.serverTime;
  inboxStore.pushToInbox({
    id: 'StreaksFTUEDialog',
    title: { locStringKey: 'inbox_feature_streaks_ftue_title' },
    message: { locStringKey: 'inbox_feature_streaks_ftue_message' },
    ctaText: { locStringKey: 'inbox_cta_play' },
    ctaDeeplink: `${domain}?qv_action=create&qv_smart_match=1`,
    localImageKey: { en: 'streaks_thumbnail' },
    startTimestamp,
    endTimestamp: startTimestamp + 2 * kWeekInMillis,
  });
}
