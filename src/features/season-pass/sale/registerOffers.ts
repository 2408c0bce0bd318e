import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { EnergyDialogSeasonPassBanner } from '@/features/energy';
import {
  SeasonPassAdsFreeUpsellDialog,
  SeasonPassVipPurchaseDialog,
  StoreSeasonPassPremiumSection,
} from '@/features/store';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { SeasonPassUpgradeBanner, SeasonPassVipUnlockCell } from '../slots';

const screens = () => DependencyContainer.find(ScreenStoreTypes.SeasonPass);

/** Where the VIP side is offered. */
export function registerOffers(): void {
  StoreSeasonPassPremiumSection.register(() => import('./places/StoreSeasonPassPremiumSection'));
  SeasonPassAdsFreeUpsellDialog.register(() => import('./offers/SeasonPassAdsFreeUpsellDialog'));
  SeasonPassVipPurchaseDialog.register(() => import('./offers/SeasonPassVipPurchaseDialog'));
  EnergyDialogSeasonPassBanner.register(() => import('./places/EnergyDialogSeasonPassBanner'));
  SeasonPassUpgradeBanner.register(() => import('./places/SeasonPassUpgradeBanner'));
  SeasonPassVipUnlockCell.register(() => import('./places/SeasonPassVipUnlockCell'));
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.SeasonPassAdsFree,
      // Once a week, as the season knows.
      config: {},
      shouldShow: () => screens()?.unaskedOffers.isAdsFreePostMoveUpsellDue === true,
      show: async () => screens()?.unaskedOffers.showAdsFreePostMoveUpsell(),
      surfacingRequirements: { [PopupSurfacingEvent.PostMove]: { screens: [] } },
    }),
  );
}
