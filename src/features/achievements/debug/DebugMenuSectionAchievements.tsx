import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { AchievementCompleteDialog } from '../completion/AchievementCompleteDialog';
import { AchievementTierCarousel } from '../list/AchievementTierCarousel';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { showDebugAchievementSelector } from './DebugAchievementSelector';

const kPages = 13;

/** Dialogs about achievements, without having reached any. */
export class DebugMenuSectionAchievements {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Achievements');
    const showCompletion = (ftueEnabled?: boolean) =>
      showDebugAchievementSelector(achievementId => {
        const fromXp = stores.userStore.loggedInUser?.xp_for_current_level ?? 0;
        const details = { achievementId, ftueEnabled, fromXp, toXp: fromXp + kPages };
        stores.dialogUIStore.show(() => <AchievementCompleteDialog {...details} />);
      });
    const showTiers = () =>
      showDebugAchievementSelector(achievementId => {
        const achievement = stores.achievementsStore.getAchievement(achievementId);
        const tiers = (achievement?.tiers ?? []).map(tier => new AchievementCardModel(tier, achievement!));
        const reached = tiers.filter(({ isInProgress }) => !isInProgress);
        stores.dialogUIStore.show(() => <AchievementTierCarousel tiers={reached} />);
      }, 1);
    section.addCellModel({ title: 'Show an achievement as completed', onPress: () => showCompletion() });
    section.addCellModel({ title: 'Show it with its explanation', onPress: () => showCompletion(true) });
    section.addCellModel({ title: 'Show the tiers of an achievement', onPress: showTiers });
    return section;
  }
}
