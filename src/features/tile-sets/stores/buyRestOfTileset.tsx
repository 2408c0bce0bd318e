import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { CoinProductModel, CoinProductType, PackageModel, showInsufficientCoinsDialog } from '@/features/economy';
import { isCertainRefusal } from '@/net/request/isRefusal';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { TilesTaxonomy } from '../TilesTaxonomy';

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

const tiles = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Asks, buys, and returns once the player has the set or has said no. */
export async function buyRestOfTileset(tilesetId: string): Promise<void> {
  const price = tiles().getTopOffPriceForTileset(tilesetId);
  const offer: Offer = { tilesetId, price, quantity: tiles().getPaintRemainingForTileset(tilesetId) };
  if (offer.quantity === 0) return;
  if (DependencyContainer.get(DomainStoreTypes.Economy).coinBalance < price) {
    TilesTaxonomy.trackTopOffTooExpensive(tilesetId);
    const { whenDismissed } = await showInsufficientCoinsDialog();
    await whenDismissed;
    return;
  }
  const { BuyRestDialog, BuyRestFailedDialog } = await loadedWithTexts(import('../dialogs/BuyRestDialog'));
  const question = dialogs().show<boolean>(() => (
    <BuyRestDialog {...offer} onConfirm={() => question.setResult(true)} />
  ));
  await question.whenDismissed;
  if (!question.result) return TilesTaxonomy.trackTopOffCanceled(tilesetId);
  TilesTaxonomy.trackTopOffConfirmed(tilesetId);
  const isSamePlayer = samePlayer();
  const failure = await pay(offer);
  if (!isSamePlayer()) return;
  if (tiles().isTilesetOwned(tilesetId))
    await DependencyContainer.get(ScreenStoreTypes.CustomTiles).showCompletion(tilesetId);
  else if (failure) await dialogs().show(() => <BuyRestFailedDialog {...failure} />).whenDismissed;
}

/** Answers what went wrong, when all that can be known of it is here. */
async function pay(offer: Offer): Promise<{ readonly wasRefused: boolean } | undefined> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const spinner = dialogs().show(() => <LoadingSpinnerDialog />);
  let failure: { readonly wasRefused: boolean } | undefined;
  try {
    const receipt = { tileset_id: offer.tilesetId, price: offer.price };
    if (!(await economyStore.purchasePackage(packageOf(offer), receipt))) failure = { wasRefused: false };
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('buyRestOfTileset', error);
    failure = { wasRefused: isCertainRefusal(error) };
    economyStore.refreshInventory();
  }
  // Also after a failure: the answer alone may have been lost.
  await tiles().fetchUserData(true);
  await spinner.dismiss();
  return failure;
}
