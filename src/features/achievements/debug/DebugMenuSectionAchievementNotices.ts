import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { createProgressNotif } from './createProgressNotif';

/** Joins the notices that developers can show without waiting for what they tell of. */
export class DebugMenuSectionAchievementNotices {
  static createSection({ achievementScreenStore, inlineNotificationStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    if (achievementScreenStore.selectedAchievements.length === 0) return section;
    const show = () => {
      const { allAchievements } = achievementScreenStore;
      const card = allAchievements[Math.floor(Math.random() * allAchievements.length)];
      if (!card) return;
      const { achievement, achievementTier } = card;
      inlineNotificationStore.showInlineNotification(
        createProgressNotif(achievementTier.cumulative_target_score, achievement.cumulative_score, card),
      );
    };
    section.addCellModel({ title: 'Test Random Achievements Progress Inline', onPress: show });
    section.addCellModel({
      title: 'Test Random Achievements Progress Inline + 5s',
      onPress: () => void setTimeout(show, 5 * kSecondInMillis),
    });
    return section;
  }
}
