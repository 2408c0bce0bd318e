import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Lrm2SunsetColors } from '../featureColours';
import '../texts/editionTexts';
import { Lrm2SunsetTaxonomy } from './Lrm2SunsetTaxonomy';
import { Lrm2SunsetInstallActionSource } from './passthrough';

const kHidingReason = 'Lrm2SunsetReason';
const { BlockedAccess, Iad } = Lrm2SunsetInstallActionSource;
const gradient = { colors: [Lrm2SunsetColors.kGradientBegin, Lrm2SunsetColors.kGradientEnd] };

const useSunset = () => DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset);

/** The edition is closed, and there is one way on. */
export const Lrm2SunsetBlockedOverlay = observer(() => {
  const sunsetUIStore = useSunset();
  const { isLorimo2Sunsetting } = DependencyContainer.get(DomainStoreTypes.Lrm2Sunset);
  const { formattedSunsetDate, hasLorimo3, shouldDisplayAccessBlocked } = sunsetUIStore;
  useEventListener(AppLifeCycleEvent.WarmLaunch, sunsetUIStore.checkIfLatestSKUInstalled);
  useMountEffect(() => {
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    ads?.hideAdsWithReason?.(kHidingReason);
    Lrm2SunsetTaxonomy.trackBlockedAccessView(hasLorimo3);
    return () => ads?.unhideAdsWithReason?.(kHidingReason);
  });
  const leave = () => {
    if (!isLorimo2Sunsetting) Lrm2SunsetTaxonomy.trackBlockedAccessClick(hasLorimo3);
    sunsetUIStore.openOrInstallLrm3(BlockedAccess);
  };
  const state = hasLorimo3 ? 'installed' : 'not_installed';
  return (
    <StandardOverlay
      forceFlow
      backgroundGradientProps={gradient}
      logoContent={<Image source={Images.image_blocker_overlay_lrm2_sunset} />}
      title={loc('lrm2_sunset_blocking_overlay_title')}
      middleContent={<Image source={Images.middle_content_blocker_overlay_lrm2_sunset} />}
      message={sprintf(loc(`lrm2_sunset_blocking_overlay_${state}_body`), formattedSunsetDate)}
      buttonText={loc(`lrm2_sunset_blocking_overlay_${state}_cta`)}
      buttonProps={{ keepOpenOnPress: shouldDisplayAccessBlocked }}
      onPress={leave}
    />
  );
});

/** Tells of the end while there is still time. */
export const Lrm2SunsetDialog = observer(() => {
  const { formattedSunsetDate, hasLorimo3, openOrInstallLrm3 } = useSunset();
  const state = hasLorimo3 ? 'installed' : 'not_installed';
  const text = sprintf(loc(`lrm2_sunset_games_list_cell_${state}_body`), formattedSunsetDate);
  return (
    <StandardDialog
      title={loc('lrm2_sunset_dialog_title')}
      message={<HighlightText>{text}</HighlightText>}
      middleContent={<Image source={Images.middle_content_blocker_overlay_lrm2_sunset} style={styles.centred} />}
      buttonText={loc(`lrm2_sunset_games_list_cell_${state}_cta`)}
      onPress={() => openOrInstallLrm3(Iad)}
      secondaryButtonText={loc('sku_migration_dialog_not_now')}
    />
  );
});

/** The player can go on in the successor, where they are now. */
export const Lrm2SunsetPassthroughDialog = observer(({ onContinue }: { onContinue: () => unknown }) => (
  <StandardDialog
    title={loc('lrm2_sunset_passthrough_title')}
    message={loc('lrm2_sunset_passthrough_message')}
    middleContent={<Image source={Images.middle_content_blocker_overlay_lrm2_sunset} style={styles.centred} />}
    buttonText={loc('lrm2_sunset_passthrough_cta')}
    onPress={onContinue}
    secondaryButtonText={loc('sku_migration_dialog_not_now')}
  />
));

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });
