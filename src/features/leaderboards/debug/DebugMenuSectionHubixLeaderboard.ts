import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** The boards among friends. */
export class DebugMenuSectionHubixLeaderboard {
  static createSection({ hubixLeaderboardUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Hubix Leaderboard');
    section.addCellModel({
      title: 'Reset AMS tooltip seen flag',
      onPress: () => hubixLeaderboardUIStore.setAMSTooltipSeen(false),
    });
    return section;
  }
}
