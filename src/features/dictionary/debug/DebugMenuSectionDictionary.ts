import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** The word of the day, and the player's choice to be reminded of it. */
export class DebugMenuSectionDictionary {
  static createSection({ settingsStore, wotdStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Dictionary');
    section.addCellModel({ title: 'Word of the Day', body: wotdStore.word || 'none' });
    section.addCellModel({
      title: 'Toggle Word of the Day Notifications',
      body: settingsStore.optedIntoWordOfTheDayNotifs ? 'On' : 'Off',
      onPress: () => settingsStore.setOptedIntoWordOfTheDayNotifs(!settingsStore.optedIntoWordOfTheDayNotifs),
    });
    return section;
  }
}
