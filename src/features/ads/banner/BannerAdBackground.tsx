import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { bannerAdRoom } from '@/ui/layout/bannerAdHeight';
import { BannerCross } from './BannerCross';

interface BannerAdBackgroundProps extends ViewProps {
  hidePlaceholder?: boolean;
}

/** The room that the banner has at the top of a screen. The native part draws the banner over it. */
export default observer(function BannerAdBackground({
  hidePlaceholder = false,
  style,
  ...props
}: BannerAdBackgroundProps) {
  const adsStore = DependencyContainer.get(ScreenStoreTypes.Ads);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  useMountEffect(() => adsStore.updateBannerAdHeight());
  const height = bannerAdRoom();
  if (height === 0) return null;
  const isThere = adsStore.bannerAdLoaded && isOnline;
  const hasCross = isThere && DependencyContainer.find(ScreenStoreTypes.AdsXUpsell)?.isEnabled;
  const backgroundColor = SkuUtils.getColours().velvet[1];
  return (
    <View {...props} style={[{ height, paddingTop: ScreenSize.topBarHeight(), backgroundColor }, style]}>
      <View style={styles.area}>
        {!hidePlaceholder && !isThere && (
          <Image source={SkuUtils.getBannerAdBackgroundLogo()} resizeMode="contain" style={styles.logo} />
        )}
        {hasCross && <BannerCross />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { height: 30, opacity: 0.5 },
});
