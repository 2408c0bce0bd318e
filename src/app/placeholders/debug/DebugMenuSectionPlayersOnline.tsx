import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { PlayersOnline } from './PlayersOnline';

/** Who is online and who is typing, at this moment. */
export class DebugMenuSectionPlayersOnline {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Players Online');
    section.addCell(() => <PlayersOnline />);
    return section;
  }
}
