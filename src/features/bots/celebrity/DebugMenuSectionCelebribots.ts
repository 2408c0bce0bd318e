/*
 * Builds a debug section whose cells start a game against the bot, refresh its stats and show the
 * reward. The presses go through the ordinary stores, so they act on the player's real state.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { PracticePartnersGameContext } from '../partners/PracticePartnersTaxonomy';

/** Cells of the games' section. */
export class DebugMenuSectionCelebribots {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Games');
    const store = DependencyContainer.get(DomainStoreTypes.Celebribots);
    section.addCellModel({
      title: 'Start Game vs Celebribot',
      onPress: () => void store.startGame(undefined, PracticePartnersGameContext.Manual),
    });
    section.addCellModel({
      title: 'Refresh Celebribot Stats',
      onPress: () => void store.refreshCelebribotStats(),
    });
    section.addCellModel({
      title: 'Display Celebribot Reward',
      // The screen store is looked up at the press, so building the menu does not ask for it.
      onPress: () => DependencyContainer.get(ScreenStoreTypes.Celebribots).debugDisplayReward(),
    });
    return section;
  }
}
