import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { OfferDialog } from '../controls/OfferDialog';
import '../texts/offerTexts';
import { AdsXUpsellTaxonomy } from './AdsXUpsellTaxonomy';

/** Takes the banner away, for some days and a price. */
export const AdsXUpsellDialog = observer(({ package: packageModel }: { package: PackageModel }) => {
  const upsellStore = DependencyContainer.get(ScreenStoreTypes.AdsXUpsell);
  const { packageBannerAdFreeLengthInDays: days } = upsellStore;
  const duration = TimeUtils.getLocalizedLongTimeIntervalText(days * kDayInMillis);
  const buy = () => {
    AdsXUpsellTaxonomy.trackAdXUpsellDialogClick();
    return upsellStore.startPurchaseFlow();
  };
  return (
    <OfferDialog
      name="AdsXUpsellDialog"
      package={packageModel}
      {...(days > 0 && {
        title: sprintf(loc('ads_x_upsell_title'), duration),
        message: loc('ads_x_upsell_message'),
      })}
      onView={() => AdsXUpsellTaxonomy.trackAdXUpsellDialogView()}
      onBuy={buy}
      onDismiss={() => AdsXUpsellTaxonomy.trackAdXUpsellDialogDismiss()}
    />
  );
});
