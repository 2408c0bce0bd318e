import { observer } from 'mobx-react-lite';
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { RuxRewardBoxDialog } from './RuxRewardBoxDialog';

/** After this time the dialog closes. A gift that comes later shows as a popup. */
const kPatience = 10 * kSecondInMillis;

function sampleGift(): MysteryBoxRewardsData {
  const gift = new MysteryBoxRewardsData();
  DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsDataWithoutUserSync(gift, {
    [ids.kStoreCoinProductId]: 100,
    [ids.kStoreHeatMapProductId]: 2,
    tileset_leaf: 5,
  });
  return gift;
}

async function fetchGift(): Promise<MysteryBoxRewardsData | undefined> {
  const ruxStore = DependencyContainer.get(DomainStoreTypes.ReturnUserExperience);
  const isSamePlayer = samePlayer();
  try {
    await ruxStore.grantGift();
  } catch {
    // The store has noted it, and tries again at the next launch.
    return undefined;
  }
  return isSamePlayer() ? ruxStore.giftData : undefined;
}

const showBox = (rewardsData: MysteryBoxRewardsData) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <RuxRewardBoxDialog rewardsData={rewardsData} />);

/** The player has waited long enough, and is elsewhere by now. */
const queueBox = (rewardsData: MysteryBoxRewardsData) =>
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'LateWelcomeBackGift',
    show: () => showBox(rewardsData),
  });

/** Gets the gift for a player who has come back, and puts it before them. With `debug` a sample, and nothing is given. */
export const RuxRewardLoadingDialog = observer(({ debug = false }: { debug?: boolean }) => {
  const controller = useDialogController();

  async function begin(): Promise<void> {
    const gift = debug ? sampleGift() : await fetchGift();
    const isLate = !controller?.isOnScreen || controller.isAnimatingOut;
    if (gift) (isLate ? queueBox : showBox)(gift);
    void controller?.dismiss();
  }

  useMountEffect(() => {
    void begin();
    const timer = setTimeout(() => void controller?.dismiss(), kPatience);
    return () => clearTimeout(timer);
  });
  return <LoadingPageDialog text={loc('rux_rewards_loading')} />;
});
