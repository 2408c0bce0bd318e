import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, type StyleProp, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import {
  kUpgradeBannerHeight,
  kVipUnlockCellHeight,
  SeasonPassUpgradeBanner,
  SeasonPassVipUnlockCell,
} from '../../slots';
import { SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';

const offers = () => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.passOffers;

/** How much room the way to the VIP side takes, in points: none for those who have it, or cannot buy it. Observable. */
export function upgradePlaceHeight(): number {
  if (!offers()?.isVipOnSale) return 0;
  return (offers()?.isUpgradeBannerEnabled ? kUpgradeBannerHeight : kVipUnlockCellHeight) + kBelow;
}
/** The banner's back, and some air. */
const kBelow = 10;

interface UpgradePlaceProps {
  style?: StyleProp<ViewStyle>;
  innerRef?: Ref<HostInstance> | undefined;
}

/** The way to the VIP side, above a list. */
export const UpgradePlace = observer(function UpgradePlace({ innerRef, style }: UpgradePlaceProps) {
  const height = upgradePlaceHeight();
  if (height === 0) return null;
  const Way = offers()?.isUpgradeBannerEnabled ? SeasonPassUpgradeBanner : SeasonPassVipUnlockCell;
  return (
    <View ref={innerRef} collapsable={false} style={[{ height }, style]}>
      <Way origin={SeasonPassPurchaseDialogTaxonomy.UpgradeBannerRewards} />
    </View>
  );
});
