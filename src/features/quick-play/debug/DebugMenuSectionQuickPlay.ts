import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const json = (value: unknown) => (value === undefined ? undefined : JSON.stringify(value, null, 2));

/** The week's leaderboard, and what the event says and looks like. */
export class DebugMenuSectionQuickPlay {
  static createSection({
    quickPlayEventsLeaderboardStore,
    quickPlayEventsStore,
    quickPlayEventsUIStore,
  }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Quick Play');
    const { leaderboardName, tier = 'none' } = quickPlayEventsLeaderboardStore;
    const key = quickPlayEventsStore.configurationKey || 'none';
    const hasEvent = quickPlayEventsStore.currentChallenge !== null;
    const { assets, localizedData } = quickPlayEventsUIStore;
    section.addCellModel({ title: `Leaderboard Name: ${leaderboardName || 'none'}`, priority: 4 });
    section.addCellModel({ title: `Leaderboard Tier: ${tier}`, priority: 3 });
    section.addCellModel({ title: `Assets (${key})`, body: json(hasEvent ? assets : undefined), priority: 2 });
    section.addCellModel({ title: `Display Strings (${key})`, body: json(localizedData), priority: 1 });
    return section;
  }
}
