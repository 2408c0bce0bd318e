import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { loadedWithTexts } from '@/core/text/translations';
import { CoinProductModel, CoinProductType, PackageModel, showInsufficientCoinsDialog } from '@/features/economy';
import { TilesTaxonomy } from '../services/TilesTaxonomy';

/** As the server sells it: as many units of paint as are missing. */
const kRestOfTilesetPackageId = 'tileset_rest';

/** What the player is shown and what the server is told: it refuses any other price. */
interface Offer {
  readonly tilesetId: string;
  readonly price: number;
  readonly quantity: number;
}

function packageOf({ price, quantity, tilesetId }: Offer): PackageModel {
  const product = new CoinProductModel({ product_identifier: tilesetId, product_type: CoinProductType.Tileset });
  const rest = new PackageModel();
  rest.update({ package_identifier: kRestOfTilesetPackageId, coin_cost: price });
  rest.package_products = [{ product, quantity }];
  return rest;
}

/** Asks, buys, and returns once the player has the set or has said no. */
export async function buyRestOfTileset(tilesetId: string): Promise<void> {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const offer: Offer = {
    tilesetId,
    price: customTilesStore.getTileDesperateBuyPriceForTileset(tilesetId),
    quantity: customTilesStore.getPaintRemainingForTileset(tilesetId),
  };
  if (offer.quantity === 0) return;
  const source = customTilesStore.getStaticDataForTileset(tilesetId)?.featureSource ?? '';
  TilesTaxonomy.trackTileInfoDesperateBuyClicked(tilesetId, offer.quantity, source);
  if (economyStore.coinBalance < offer.price) {
    const { whenDismissed } = await showInsufficientCoinsDialog();
    await whenDismissed;
    return;
  }
  const { BuyRestDialog, BuyRestFailedDialog } = await loadedWithTexts(import('../dialogs/BuyRestDialog'));
  const question = dialogUIStore.show<boolean>(() => (
    <BuyRestDialog {...offer} onConfirm={() => question.setResult(true)} />
  ));
  await question.whenDismissed;
  if (!question.result) return;
  try {
    await economyStore.purchasePackage(packageOf(offer), { tileset_id: tilesetId, price: offer.price });
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('buyRestOfTileset', error);
    await dialogUIStore.show(() => <BuyRestFailedDialog />).whenDismissed;
  }
  // Also after a failure: the answer alone may have been lost.
  await customTilesStore.fetchUserData(true);
}
