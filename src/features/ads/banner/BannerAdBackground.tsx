import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { bannerAdHeight } from '@/ui/layout/bannerAdHeight';
import { BannerCross } from './BannerCross';

interface BannerAdBackgroundProps extends ViewProps {
  hidePlaceholder?: boolean;
}

/** Air below the banner. */
const kAir = 5;

/** The room that the banner has at the top of a screen. The native part draws the banner over it. */
export default observer(function BannerAdBackground({
  hidePlaceholder = false,
  style,
  ...props
}: BannerAdBackgroundProps) {
  const adsStore = useDependency(ScreenStoreTypes.Ads);
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  useMountEffect(() => adsStore.updateBannerAdHeight());
  const height = bannerAdHeight();
  if (height === 0) return null;
  const isThere = adsStore.bannerAdLoaded && isOnline;
  const air = (DeviceInfoService.usesTabletUI() ? kAir : 0) + (DeviceInfoService.hasNotch() ? kAir : 0);
  const hasCross = isThere && DependencyContainer.find(ScreenStoreTypes.AdsXUpsell)?.isEnabled;
  const backgroundColor = SkuUtils.getColours().velvet[1];
  return (
    <View {...props} style={[{ paddingTop: ScreenSize.topBarHeight(), backgroundColor }, style]}>
      <View style={[styles.area, { height: height + air }]}>
        {!hidePlaceholder && !isThere && (
          <Image source={SkuUtils.getBannerAdBackgroundLogo()} resizeMode="contain" style={styles.logo} />
        )}
        {hasCross && <BannerCross />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  logo: { height: 30, opacity: 0.5 },
});
