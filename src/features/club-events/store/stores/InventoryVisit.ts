/*
 * Leads from a product to the inventory screen for its kind, tracks the visit and refreshes the
 * inventory behind it. The product stays remembered until the refresh ends, which is how a
 * repeated press is told from a new one.
 */
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { kindOfItem, StoreItemKind } from '../models/itemKinds';

/**
 * A kind without an entry opens no screen, but its visit is still tracked and the inventory
 * fetched.
 */
const routes: Readonly<Partial<Record<StoreItemKind, NavigationRouteName>>> = {
  [StoreItemKind.Frame]: NavigationRouteName.ProfileFrames,
  [StoreItemKind.Sticker]: NavigationRouteName.Stickers,
  [StoreItemKind.Tileset]: NavigationRouteName.CustomTiles,
};
const kNothing = { cost: 0, currency_product_identifier: '' };

/** The way to where goods of a kind lie. */
export class InventoryVisit {
  private product: string | undefined;

  forgetPlayer(): void {
    this.product = undefined;
  }

  /** Goes at once; what the inventory shows comes up to date meanwhile. Two presses are one visit. */
  readonly begin = async (productId: string, isEquipped: boolean, source: string): Promise<void> => {
    if (this.product === productId) return;
    this.product = productId;
    GuildsLeaderboardTaxonomy.trackStoreGoToInventory(productId, isEquipped, source);
    const routeName = routes[kindOfItem({ ...kNothing, product_identifier: productId })];
    if (routeName) void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
    await DependencyContainer.get(ScreenStoreTypes.Inventory).fetchData();
    // Another product may have been pressed during the fetch; its visit must not be ended by this
    // one.
    if (this.product === productId) this.product = undefined;
  };
}
