import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { PlayerSearch } from './PlayerSearch';
import { PlayersOnline } from './PlayersOnline';

/** Everybody the app knows: why, and who is online or typing at this moment. */
export class DebugMenuSectionPlayersOnline {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Players Online');
    section.addCell(() => <PlayerSearch />);
    section.addCell(() => <PlayersOnline />);
    return section;
  }
}
