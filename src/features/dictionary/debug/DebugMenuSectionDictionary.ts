import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

export class DebugMenuSectionDictionary {
  static createSection({ wotdStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Dictionary');
    section.addCellModel({ title: 'Word of the Day', body: wotdStore.word || 'None' });
    return section;
  }
}
