import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { whenCaughtUp } from '@/ui/popups/whenTold';
import { OfferOverDialog } from '../dialogs/OfferOverDialog';

const { Durable, ProfileFrame, StackingExpiry, Sticker } = CoinProductType;
/** Players need them once, or once at a time. All else is sold as often as they press. */
const singleTypes: readonly unknown[] = [Durable, ProfileFrame, StackingExpiry, Sticker];
/** Until the server tells when something ends that the player has just bought, the device is some seconds off. */
const kInaccuracy = kMinuteInMillis;

/**
 * Begins with the press on a price. Asked right before the player pays, it answers whether the package is still to be had:
 * another device may have bought it meanwhile, or while this one slept. Then the player is told.
 */
export function watchSale({ package_identifier: id, package_products }: PackageModel): () => Promise<boolean> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const offersStore = DependencyContainer.get(DomainStoreTypes.Offers);
  const singles = package_products.filter(({ product }) => singleTypes.includes(product.product_type));
  /** Until when the player has it. */
  const endOf = (productId: string) => {
    const { expires, uses = 0 } = economyStore.inventoryItemMap.get(productId) ?? {};
    return uses > 0 ? Date.parse(expires ?? '') || Infinity : 0;
  };
  const ends = () => singles.map(({ product }) => endOf(product.product_identifier));
  const wasBought = offersStore.isOfferAlreadyPurchased(id);
  // Whoever has just signed in would seem to have nothing.
  const before = economyStore.isBalanceKnown ? ends() : [];
  /** A dialog may have stayed open over what the player has had for a while. */
  const isOwned = () =>
    singles.length > 0 && singles.length === package_products.length && ends().every(end => end === Infinity);
  const hasBeenBought = () =>
    (!wasBought && offersStore.isOfferAlreadyPurchased(id)) ||
    ends().some((end, index) => end > (before[index] ?? Infinity) + kInaccuracy);
  return async () => {
    const sources = [
      ...(singles.length > 0 ? [economyStore] : []),
      ...(offersStore.isPackageOffer(id) ? [DependencyContainer.get(DomainStoreTypes.RemoteStorage)] : []),
    ];
    if (!(await whenCaughtUp(...sources))) return false;
    const isStillThere = !isOwned() && !hasBeenBought();
    if (!isStillThere) DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <OfferOverDialog />);
    return isStillThere;
  };
}
