/*
 * Turns the answer to a claim into what the player gets to see. The granted packages are boiled
 * down to one package of summed products and at most one tile set. With products the rewards
 * dialog comes first, and its button leads on to the celebration of the tiles. With tiles alone
 * the celebration starts at once, and with neither nothing is shown.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  type ClaimAnswer,
  CoinProductType,
  EconomyStore,
  PackageModel,
  type PackageProductInstanceModel,
} from '@/features/economy';
import { MultiProductResultGrid } from '@/features/rewards';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import '../texts/referralTexts';

/**
 * Doubles as the props of the dialog below, so what prizesIn finds is passed on unchanged.
 */
interface Prizes {
  readonly packageGranted: PackageModel;
  /** The tile style that is complete now. */
  readonly tileId?: string | undefined;
}

/** What was in the packages: boxes hold something else each time, and the answer tells what. */
function prizesIn(answer: ClaimAnswer): Prizes {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  const products: PackageProductInstanceModel[] = [];
  let tileId: string | undefined;
  // flat() opens values that are lists, so single grants and lists of them are walked alike. A
  // grant without contents gets an empty object, which leaves a mystery box with nothing to add.
  for (const { data, package: contents = {} } of Object.values(answer).flat()) {
    const granted = economyStore.getPackageModel(data?.package_identifier);
    // A package that the store does not know adds nothing, and the other grants still count.
    if (!granted) continue;
    const [tiles] = EconomyStore.filterForProductTypeFromPackage(granted, CoinProductType.Tileset);
    // There is room for one id: with two tile sets in the answer the later one wins.
    if (tiles) tileId = tiles.product.product_identifier;
    else if (mysteryBoxStore.isMysteryBoxPackageId(granted.package_identifier)) {
      for (const [id, quantity] of Object.entries(contents)) {
        // Values that are not numbers are passed over, because summedUp adds quantities with + and
        // a string would be joined on instead.
        if (typeof quantity === 'number') products.push({ product: economyStore.getOrAddCoinProduct(id), quantity });
      }
    } else products.push(...granted.package_products.slice(0, 1));
  }
  const packageGranted = new PackageModel();
  packageGranted.package_products = summedUp(products);
  return { packageGranted, tileId };
}

/** Each product once. */
function summedUp(products: readonly PackageProductInstanceModel[]): readonly PackageProductInstanceModel[] {
  const sums = new Map<string, PackageProductInstanceModel>();
  for (const { product, quantity } of products) {
    // Quantities of 5 and then 10 for the same product give 0 + 5 = 5, then 5 + 10 = 15. The map
    // keeps the place of the first find, so the order of the prizes is stable.
    const known = sums.get(product.product_identifier)?.quantity ?? 0;
    sums.set(product.product_identifier, { product, quantity: known + quantity });
  }
  return [...sums.values()];
}

/** Celebrated here, or home would do it. The server has to know first that the player owns it. */
async function showTiles(tileId: string): Promise<void> {
  // If this fetch fails, the celebration below is not reached.
  await DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(true);
  await DependencyContainer.get(ScreenStoreTypes.CustomTiles).showCompletion(tileId);
}

/** Shows what the player has won. */
export async function showPrizes(answer: ClaimAnswer): Promise<void> {
  const { packageGranted, tileId } = prizesIn(answer);
  if (packageGranted.package_products.length > 0) {
    // Nothing waits for the dialog to close: showPrizes is done once the dialog has been handed to
    // the store.
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    dialogUIStore.show(() => <TieredReferralsRewardsDialog packageGranted={packageGranted} tileId={tileId} />);
  } else if (tileId) await showTiles(tileId);
}

const animations = [kMiddleContentStandardScaleAnimation];

export const TieredReferralsRewardsDialog = ({ packageGranted, tileId }: Prizes) => (
  <StandardOverlay
    bannerText={loc('tiered_referrals_congratulations')}
    title={loc('tiered_referrals_reward_dialog_subtitle')}
    middleContent={<MultiProductResultGrid packageModel={packageGranted} />}
    animationOverrides={animations}
    buttonText={loc('tiered_referrals_great')}
    onPress={() => tileId && void showTiles(tileId)}
  />
);
