import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { showPlayerCards } from '@/features/discover';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { showBookDetail } from '../book/BookDetail';
import { prepareLevelRewards } from '../claim/prepareLevelRewards';
import { AchievementCompleteDialog } from '../completion/AchievementCompleteDialog';
import { AchievementTierCarousel } from '../list/AchievementTierCarousel';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { showDebugAchievementSelector } from './DebugAchievementSelector';
import { showDebugLevelSelector } from './DebugLevelSelector';
import { sampleClaims } from './sampleClaims';

const kPages = 13;

/** Dialogs about achievements, without having reached any. */
export class DebugMenuSectionAchievements {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Achievements');
    for (const [title, sample] of Object.entries(sampleClaims))
      section.addCellModel({
        title: `Rewards: ${title}`,
        onPress: async () => (await prepareLevelRewards(sample()))?.(),
      });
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
    const showBook = (level: number) => {
      const genre = stores.levelMapScreenStore.getGenreDefinitionFromLevel(level);
      if (genre) showBookDetail(level, genre);
    };
    const showPlayers = (level: number) => {
      const users = stores.achievementsStore.getUsersForFacePile(level);
      if (users) return showPlayerCards({ users });
      const message = `Level ${level} doesn't have any users to show on face pile. 😞`;
      return stores.dialogUIStore.show(() => (
        <StandardDialog title="D'oh!" message={message} buttonText={loc('dialog_ok')} />
      ));
    };
    section.addCellModel({ title: 'Show the book of a level', onPress: () => showDebugLevelSelector(showBook) });
    section.addCellModel({ title: 'Show the players of a level', onPress: () => showDebugLevelSelector(showPlayers) });
    return section;
  }
}
