import { kPGLDooberProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { afterTurnBanner } from '@/features/after-turn';
import { FeatureSource } from '@/features/economy';
import { earnableSources, type GoodsDialog, goodsDialogs } from '@/features/inventory';
import { opensGrantedBoxes, rewardDescriptions } from '@/features/rewards';
import { featurePart } from '@/ui/featurePart';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import './claims/texts/claimTexts';
import { registerTurnPopups } from './turns/registerTurnPopups';
import { earnableSeasonGoods } from './inventory/earnableSeasonGoods';
import { registerOffers } from './sale/registerOffers';

const SeasonGoodsDialog = featurePart<Parameters<GoodsDialog['draw']>[0]>(
  'SeasonGoodsDialog',
  () => import('./inventory/seasonGoodsDialogs'),
);

const season = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);
const screens = () => DependencyContainer.find(ScreenStoreTypes.SeasonPass);

const AfterTurnSeasonPassBanner = featurePart(
  'AfterTurnSeasonPassBanner',
  () => import('./after-turn/AfterTurnSeasonPassBanner'),
);

/** What the season brings to other features: its goods, its keys, and a way to open boxes while it runs. */
export function registerElsewhere(): void {
  registerOffers();
  afterTurnBanner.register({
    shouldShow: () => screens()?.afterTurnOffer.shouldShowAtuxBanner === true,
    Banner: AfterTurnSeasonPassBanner,
  });
  earnableSources.register(earnableSeasonGoods);
  goodsDialogs.register({ source: FeatureSource.SeasonPass, draw: goods => <SeasonGoodsDialog {...goods} /> });
  rewardDescriptions.register({
    isKind: productId => productId === kPGLDooberProductId,
    describe: () => {
      const name = season()?.currentSeasonPassChallenge?.localizedSeasonName;
      return name
        ? sprintf(loc('personal_points_doober_description'), name)
        : loc('personal_points_doober_description_fallback');
    },
  });
  // Until the server has told whether a season follows the last one, boxes wait for it.
  opensGrantedBoxes.register(() => season()?.isEnabled === true && season()?.runningSeason !== null);
  const open = async () => screens()?.showScheduledAutoClaimMysteryBox();
  const popup = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key: ScheduledPopup.SeasonPassAutoClaimMysteryBox,
    // As often as there are boxes.
    config: { CanShowNextPopUp: true },
    shouldShow: () => screens()?.canAutoClaimMysteryBoxes === true,
    show: open,
  });
  // It knows itself when it is over. The boxes may be gone by then, and no dialog comes.
  scheduledPopups.register({ ...popup, show: open });
  registerTurnPopups();
}
