import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';

const ownPicture = Images.icon_banner_ad_close_cross;
const fade = { toValue: 1, delay: 400, duration: 200, useNativeDriver: true };

/** Leads to what removes ads. */
export const BannerCross = observer(function BannerCross() {
  const opacity = useFadeOnNewScreen();
  const upsell = DependencyContainer.find(ScreenStoreTypes.AdsXUpsell);
  const uri = upsell?.XButtonImageURI;
  return (
    <Animated.View style={[styles.place, { opacity }]}>
      <BetterTouchableOpacity
        accessibilityLabel={loc('banner_ad_remove')}
        hitSlop={8}
        onPress={() => upsell?.showUpsellDialog()}
      >
        <FastImageWithFallback source={uri ? { uri } : ownPicture} fallbackSource={ownPicture} style={styles.cross} />
      </BetterTouchableOpacity>
    </Animated.View>
  );
});

/** From one tab of home to the next it stays as it is. */
function useFadeOnNewScreen(): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const isHome = (route?: NavigationRouteName) => route !== undefined && navigationService.isOnHomeScreen(route);
    const appear = (route?: NavigationRouteName, last?: NavigationRouteName) => {
      if (isHome(route) && isHome(last)) return;
      opacity.setValue(0);
      Animated.timing(opacity, fade).start();
    };
    const stop = follow('BannerCross.currentRoute', () => navigationService.currentRoute, appear);
    return () => {
      stop();
      opacity.stopAnimation();
    };
  }, [opacity]);
  return opacity;
}

const styles = StyleSheet.create({
  /** Beside the banner, which covers what lies under it. */
  place: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 50,
  },
  cross: { width: 28, height: 28 },
});
