/*
 * Builds the debug menu's section that starts matches; both cells go through `joinParty` of the
 * party UI store.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { PartyType } from '../models/partyWords';

/** Cells of the games' section. */
export class DebugMenuSectionLightningGames {
  static createSection({ partyUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Games');
    // The promise of `joinParty` is dropped with `void`, so a cell does not wait for the outcome.
    const start = (title: string, partyType: PartyType) =>
      section.addCellModel({ title, onPress: () => void partyUIStore.joinParty(partyType) });
    start('Start Lightning Round', PartyType.LightningRound);
    start('Start Lightning Duel', PartyType.FlashEventDuel);
    return section;
  }
}
