import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import { CoinProductType, type PackageModel } from '@/features/economy';
import type { RNProfileBridge } from '@/features/players';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

const openHelpDesk = () => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(true);

/** Of some things one is enough, and another device or the web shop has brought it meanwhile. */
function isPaidTwice({ package_products }: PackageModel): boolean {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return package_products.some(({ product: { product_identifier: id, product_type: type } }) => {
    const isForEver = type === CoinProductType.Durable || type === CoinProductType.ProfileFrame;
    return (isForEver || economyStore.isProductSeasonPassPremium(id)) && economyStore.hasProduct(id);
  });
}

/** For players who have paid for something that the server does not give. The platform pays back what stays open. */
export function showRefusedPayment(sold?: PackageModel) {
  const kind = sold && isPaidTwice(sold) ? 'twice' : 'refused';
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc(`store_payment_${kind}_title`)}
      message={loc(`store_payment_${kind}_message`)}
      buttonText={loc('dialog_ok')}
      secondaryButtonText={loc('store_payment_help')}
      onPressSecondary={openHelpDesk}
    />
  ));
}
