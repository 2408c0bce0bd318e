import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type PackageModel, showInsufficientCoinsDialog } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBodyText } from '@/ui/dialog/standard/dialogTexts';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import { StoreTabType } from '../../models/StoreTabType';
import '../texts/offerTexts';
import { kAdsFreeForCoins } from './AdsFreeForCoinsStore';
import { AdsFreeForCoinsTaxonomy, FeatureTaxonomy } from './AdsFreeForCoinsTaxonomy';
import { bannerAnimation } from './bannerAnimation';

const { adsFreeForCoins, moveTypeClassic } = FeatureTaxonomy;

/** In milliseconds. */
const kBannerDelay = 500;
const kTextFade = 500;
/** How long before the ribbon rests the text comes. */
const kTextLead = 450;
const kCoinPackages = 3;

const offerStore = () => DependencyContainer.get(kAdsFreeForCoins);
const storeScreenStore = () => DependencyContainer.get(ScreenStoreTypes.Store);
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const coinBalance = () => DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;

/** A text with the time that is for sale. */
function getLocLongExpirationMessage(key: string, isRounded = false, extra = ''): string {
  const time = offerStore().adsFreeDurationSeconds * kSecondInMillis;
  return sprintf(loc(key), TimeUtils.getLocalizedLongTimeIntervalText(time, isRounded), extra);
}

export const showAdsFreeForCoinsDialog = () => dialogUIStore().show(() => <AdsFreeForCoinsDialog />);

/** Some time without ads, for coins. */
export const AdsFreeForCoinsDialog = observer(() => {
  const { coinCost, adsFreeDurationSeconds } = DependencyContainer.get(kAdsFreeForCoins);
  useMountEffect(() => AdsFreeForCoinsTaxonomy.trackDialogView(moveTypeClassic, coinBalance()));
  const controller = useDialogController();
  const isOffered = coinCost > 0 && adsFreeDurationSeconds > 0;
  // An empty dialog would have no button to close it.
  useEffect(() => {
    if (!isOffered) void controller?.dismiss();
  }, [isOffered, controller]);
  if (!isOffered) return null;
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="AdsFreeForCoinsDialog"
      headerImage={Images.bg_ads_free_coins}
      headerContent={<Banner />}
      headerSectionOverrides={{ style: styles.header }}
      middleContent={
        <DialogBodyText>{getLocLongExpirationMessage('ads_free_for_coins_dialog_message')}</DialogBodyText>
      }
      middleContentStyle={styles.body}
      buttonText={
        <>
          {loc('ads_free_for_coins_dialog_buy')} <Image source={Images.icon_coin_extra_large} style={styles.coin} />{' '}
          {coinCost}
        </>
      }
      onPress={onPressPrimary}
      secondaryButtonText={loc('ads_free_for_coins_dialog_dismiss')}
      onPressSecondary={onPressSecondary}
      onClosePress={onPressSecondary}
      inventoryBarType={InventoryBarType.Full}
    />
  );
});

/** A ribbon unrolls over the picture and tells for how long. */
const Banner = observer(() => {
  const lottieView = useRef<LottieHandle>(null);
  const [bannerTextOpacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const { op, fr } = bannerAnimation;
    const delay = Math.floor((op / fr) * kSecondInMillis) - kTextLead;
    const easing = (at: number) => at ** 3;
    const fade = Animated.timing(bannerTextOpacity, {
      toValue: 1,
      delay,
      duration: kTextFade,
      easing,
      useNativeDriver: true,
    });
    const playBannerAnimation = () => {
      lottieView.current?.play();
      fade.start();
    };
    const timeout = setTimeout(playBannerAnimation, kBannerDelay);
    return () => {
      clearTimeout(timeout);
      fade.stop();
    };
  }, [bannerTextOpacity]);
  return (
    <View style={styles.stage}>
      <Image source={Images.image_ads_free_coins} resizeMode="contain" style={styles.picture} />
      <View style={styles.banner}>
        <OverlayLottie
          ref={lottieView}
          autoPlayDisabled
          source={bannerAnimation}
          imageAssetsFolder="lottie/"
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
        <Animated.View style={[styles.bannerText, { opacity: bannerTextOpacity }]}>
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.duration}>
            {getLocLongExpirationMessage('ads_free_for_coins_banner_message', true)}
          </FittingText>
        </Animated.View>
      </View>
    </View>
  );
});

function onPressPrimary(): void {
  AdsFreeForCoinsTaxonomy.trackBuyPackage(moveTypeClassic, coinBalance(), false);
  const { coinCost } = offerStore();
  void offerStore().purchaseAdsFreePackage(
    loc('ads_free_for_coins_confirmation_ok'),
    adsFreeForCoins,
    getLocLongExpirationMessage('ads_free_for_coins_confirmation_message', false, String(coinCost)),
    moveTypeClassic,
    loc('ads_free_for_coins_confirmation_title'),
    onAdsFreeOutOfCoins,
  );
}

function onPressSecondary(): void {
  offerStore().handleAdsFreeDialogDismiss();
  AdsFreeForCoinsTaxonomy.trackBuyPackage(moveTypeClassic, coinBalance(), true);
}

function onAdsFreeOutOfCoins(): void {
  if (DependencyContainer.get(DomainStoreTypes.Economy).isReadyForIAP) showMiniStore();
  else tellOfMissingCoins();
}

/** Three or none. */
function getCoinPackagesForOutOfCoins(): readonly PackageModel[] {
  const packages = storeScreenStore().packagesForTab(StoreTabType.Coins);
  return packages.length < kCoinPackages ? [] : packages.slice(0, kCoinPackages);
}

/** Every way out of it leads back to the offer. */
function showMiniStore(): void {
  const packages = getCoinPackagesForOutOfCoins();
  if (packages.length === 0) return tellOfMissingCoins();
  storeScreenStore().showMinistoreForPackages({
    packages,
    productId: kStoreCoinProductId,
    missingFor: offerStore().adsFreePackage,
    onBuyPackage: onMiniStoreBuyPressed,
    onCancel: showAdsFreeForCoinsDialog,
    inventoryBarType: InventoryBarType.Full,
  });
}

const onMiniStoreBuyPressed = (packageModel: PackageModel): Promise<boolean> =>
  storeScreenStore().purchasePackage(packageModel, showMiniStore, adsFreeForCoins, true, showAdsFreeForCoinsDialog);

const tellOfMissingCoins = (): void =>
  void showInsufficientCoinsDialog({ onGetMore: null, onDecline: showAdsFreeForCoinsDialog });

const styles = StyleSheet.create({
  header: { marginBottom: 25, paddingTop: 24, paddingBottom: 14 },
  body: { marginTop: 0 },
  coin: { width: 26, height: 26, transform: [{ translateY: 6 }] },
  stage: { alignItems: 'center' },
  picture: { width: 150, height: 136 },
  banner: { width: 260, height: 64, marginTop: -18 },
  bannerText: { position: 'absolute', top: 8, left: 34, right: 34, height: 40, justifyContent: 'center' },
  duration: {
    fontFamily: FontNames.museo900,
    fontSize: 21,
    lineHeight: 27,
    textAlign: 'center',
    color: semantic.textOnReward,
  },
});
