/*
 * Builds the debug menu section for the clubs' store. Pressing a row calls the screen's store or
 * opens the explanation about coins.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';

/** Brings back what the clubs' store says once. */
export class DebugMenuSectionGuildsStore {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Guilds Store');
    // A function, so the container is asked when a row is pressed and not while the menu is built.
    const store = () => DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
    section.addCellModel({ title: 'Reset first use', onPress: () => store().debugResetSeenGuildsStoreFTUE() });
    section.addCellModel({ title: 'All is new', onPress: () => store().setPreviousPurchasableItemsLength(true) });
    section.addCellModel({
      title: 'How to earn coins',
      // Imported on the press, so building this section does not itself load the dialog code.
      onPress: async () =>
        (await import('../dialogs/explanations')).showHowToEarnCoins(GuildsLeaderboardFeatureTaxonomy.coinWallet),
    });
    return section;
  }
}
