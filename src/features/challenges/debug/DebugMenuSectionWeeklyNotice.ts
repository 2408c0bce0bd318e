/*
 * Builds a debug section whose single cell shows the weekly challenge's inline notice, with badge
 * and percentage taken when the section is built, not on press.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { buildWeeklyChallengeInlineNotification } from '../weekly/buildWeeklyChallengeInlineNotification';

/** Joins the notices that developers can show without waiting for what they tell of. */
export class DebugMenuSectionWeeklyNotice {
  static createSection({ inlineNotificationStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    const challenge = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge;
    if (!challenge?.isActive) return section;
    const uri = challenge.rewards.badges[0]?.imageUrl;
    // Only the first goal counts, and a challenge without goals gives 0. Rounding down keeps 100
    // for a goal that is reached: 2 of 3 gives 66, while 6 of 5 gives 120.
    const percent = Math.floor(100 * (challenge.progress[0]?.percentComplete ?? 0));
    section.addCellModel({
      title: 'Test Weekly Challenge Inline',
      onPress: () =>
        inlineNotificationStore.showInlineNotification(
          buildWeeklyChallengeInlineNotification(uri ? { uri } : undefined, percent),
        ),
    });
    return section;
  }
}
