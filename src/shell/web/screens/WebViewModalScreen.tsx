/*
 * Shows a web page above the other screens and works out the room that the system bars, the ad
 * banner and the kind of device leave for it. The back button, the page and the close button all
 * lead to `close`, which asks the navigation service to dismiss this route by its key. Once
 * `shouldDismiss` is true, the sheet plays its exit and then calls `onAnimationFinished`;
 * `onDismiss` waits until the screen unmounts. The module-level set `standing` is shared by all
 * mounted instances, so that one leaving does not end the dimming that another still needs.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { bannerAdHeight } from '@/ui/layout/bannerAdHeight';
import { WebViewModalUnderlay } from '@/ui/dialog/blockers/WebViewModalUnderlay';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kOfflineBarHeight } from '@/ui/loading/OfflineBar';
import { BackButtonInterceptor } from '@/ui/platform/BackButtonInterceptor';
import { boxShadows, MainColors, radii } from '@/ui/theme/tokens';
import { WebViewPageWithBridge, type WebViewPageWithBridgeProps } from '../page/WebViewPageWithBridge';
import '../texts/webTexts';
import { ModalSheet } from './ModalSheet';

interface WebViewModalParams extends WebViewPageWithBridgeProps {
  readonly shouldWrapInSafeAreaView?: boolean;
  /** Called when the modal has closed, however that came about. */
  readonly onDismiss?: () => void;
  /**
   * True starts the exit animation and takes the page out of `standing`, while the screen is still
   * mounted.
   */
  readonly shouldDismiss?: boolean;
  readonly onAnimationFinished?: () => void;
}

/** The pages on screen that are not leaving. */
const standing = new Set<string>();

/** What a page dims brightens while it leaves, unless another page lies there. */
function useDimming(key: string, isLeaving: boolean): void {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  useEffect(() => {
    // When this turns true, React first runs the cleanup of the previous effect, which removes the
    // key. Returning here keeps it out, and the later unmount has nothing left to undo.
    if (isLeaving) return undefined;
    standing.add(key);
    navigationService.setShowingWebViewModal(true);
    // The key must go before the size is read. With pages A and B open, B's leaving still finds A
    // in the set and the flag stays true; when A leaves too, the size is 0 and it turns false.
    return () => {
      standing.delete(key);
      navigationService.setShowingWebViewModal(standing.size > 0);
    };
  }, [isLeaving, key, navigationService]);
}

/** A web page over everything else: the whole screen of a phone, a sheet on a tablet. */
export default observer(function WebViewModalScreen() {
  const { key, params } = useRoute();
  const {
    shouldWrapInSafeAreaView,
    onDismiss,
    shouldDismiss = false,
    onAnimationFinished,
    ...page
  } = params as WebViewModalParams;
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [canCloseItself, setCanCloseItself] = useState(false);
  const close = () => navigationService.dismissWebviewModal(key);
  useDimming(key, shouldDismiss);
  useMountEffect(() => () => onDismiss?.());

  const safeArea = DeviceInfoService.safeArea();
  const isSheet = DeviceInfoService.usesTabletUI();
  // The native part draws it over the page, unless that hides it.
  const banner = isSheet || page.hideAdBanner ? 0 : bannerAdHeight();
  const isWrapped = shouldWrapInSafeAreaView && !isSheet;
  // Only in this case does the page itself reach under the system bar, and it learns the height
  // through `coveredTop`. Otherwise the padding has already moved it down, and passing the height
  // as well would count it twice.
  const isUnderSystemBar = !isSheet && !isWrapped && banner === 0;
  // The offline screen lies over the page's own way out.
  const isCovered = Boolean(page.allowOfflineOverlay) && !isOnline;
  // With a safe area of 47 above and 34 below and a banner of 50, a wrapped page gets 97 and 34,
  // an unwrapped one 97 and 0.
  const insets = {
    paddingTop: isWrapped || banner > 0 ? safeArea.top + banner : 0,
    paddingBottom: isWrapped ? safeArea.bottom : 0,
  };
  return (
    <View style={styles.screen}>
      {/* Until a page has taken the screen over, it is paper. */}
      {!isSheet && <StatusBar barStyle={canCloseItself ? 'light-content' : 'dark-content'} />}
      <WebViewModalUnderlay />
      <BackButtonInterceptor
        handler={() => {
          close();
          return true;
        }}
      />
      <ModalSheet
        isUp={!shouldDismiss}
        onGone={onAnimationFinished}
        style={[isSheet ? styles.sheet : styles.fill, insets]}
      >
        <WebViewPageWithBridge
          {...page}
          coveredTop={isUnderSystemBar ? safeArea.top : 0}
          onClose={close}
          onErrorButtonPress={close}
          onLoadComplete={() => setCanCloseItself(true)}
        />
        {(!canCloseItself || isCovered) && (
          <CloseButton
            top={12 + banner + (isSheet ? 0 : safeArea.top) + (isCovered ? kOfflineBarHeight : 0)}
            onPress={close}
          />
        )}
      </ModalSheet>
    </View>
  );
});

/**
 * The caller works out `top`, as it depends on what lies above the button: on an online phone with
 * a safe area of 47 and no banner it is 12 + 47 = 59.
 */
const CloseButton = ({ top, onPress }: { top: number; onPress: () => void }) => (
  <TouchableScale
    accessibilityRole="button"
    accessibilityLabel={loc('web_page_close')}
    hitSlop={10}
    onPress={onPress}
    style={[styles.close, { top }]}
  >
    <Image source={Images.icon_x_close_on} style={styles.cross} />
  </TouchableScale>
);

/**
 * The full width of the button: the cross takes 40 − 16 = 24 and the padding 8 on either side.
 * Half of it as the radius makes a circle, so the padding and the 16 must change together.
 */
const kCloseButton = 40;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fill: { width: '100%', height: '100%' },
  sheet: { width: 560, maxWidth: '92%', height: '92%', borderRadius: radii.panel, overflow: 'hidden' },
  close: {
    position: 'absolute',
    right: 12,
    padding: 8,
    borderRadius: kCloseButton / 2,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  cross: { width: kCloseButton - 16, height: kCloseButton - 16 },
});
