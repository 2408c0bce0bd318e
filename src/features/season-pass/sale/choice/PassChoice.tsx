/*
 * Lays out the passes as cards below the season's picture: the priced ones in the order of the
 * store, then the free one. Choosing a card and going back both end in onPurchaseConfirm; going
 * back passes the identifier of the free pass, so the caller tells a purchase from a refusal by
 * that identifier alone. Narrow screens stack the cards, wide ones set them side by side. Without
 * an offered season the page stays empty.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import type { PassOrigin } from '../../taxonomy/words';
import { groundOf, SeasonScene } from '../frame/SeasonScene';
import { useOfferedSeason } from '../offers/useOfferedSeason';
import { getPassBundleTypeFromPackageId, kSeasonPassFreeBundle, SeasonPassBundleType } from '../passBundles';
import { SeasonPassBundleCard } from './SeasonPassBundleCard';

export interface PassChoiceProps {
  /**
   * Handed on to the analytics of the page and of each card.
   */
  origin: PassOrigin;
  /** Gets the identifier of the chosen pass. */
  onPurchaseConfirm: (packageId: string) => unknown;
}

/** All passes of a season on one page. The free one leaves it. */
export const PassChoice = observer(function PassChoice({
  onPurchaseConfirm,
  origin,
  title,
}: PassChoiceProps & { title: string }) {
  // Called below without its store, so it has to work without a receiver.
  const { getLocalizedVIPPackageCost } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { pricedPassBundles } = DependencyContainer.get(DomainStoreTypes.SeasonPass).passOffers;
  const season = useOfferedSeason();
  const { width } = useWindowDimensions();
  const { bottom, top } = DeviceInfoService.safeArea();
  useMountEffect(() => SeasonPassTaxonomy.trackPurchaseDialogViewed(origin));
  // Has to stay below the hooks, which React needs in the same order at every render.
  if (!season) return null;
  const isWide = width >= kBesideEachOther;
  // A phone of 360 gets a picture of 360; a tablet of 820 gets one of 390.
  const sceneWidth = Math.min(width, kSceneWidth);
  // The scene's own gradient ends in ground.bottom, and the backdrop begins with that colour, so
  // no seam shows where the scene stops.
  const ground = groundOf(season);
  // Shared by all cards. The index is added to each: priced passes count from 0 and the free one
  // takes the next number, so it is 2 after two priced ones.
  const card = { origin, onPurchaseConfirm };
  // The lower padding is the safe area, at least 12, plus 12: 24 without an inset, 46 with one of
  // 34. The upper inset goes to the scene on narrow screens only, as the wide one has a margin of
  // its own.
  return (
    <StandardOverlayAnimation style={styles.screen}>
      <Gradient colors={[ground.bottom, ground.end]} locations={belowScene} style={StyleSheet.absoluteFill} />
      <ScrollView contentContainerStyle={[isWide && styles.centred, { paddingBottom: Math.max(bottom, 12) + 12 }]}>
        <SeasonScene season={season} width={sceneWidth} style={isWide ? styles.window : { paddingTop: top }}>
          <FittingText role="heading" numberOfLines={2} style={styles.title}>
            {title}
          </FittingText>
        </SeasonScene>
        <View style={[styles.passes, isWide && styles.beside]}>
          {pricedPassBundles.map((packageModel, index) => (
            <View key={packageModel.package_identifier} style={isWide && styles.column}>
              <SeasonPassBundleCard
                {...card}
                index={index}
                bundleType={getPassBundleTypeFromPackageId(packageModel.package_identifier)}
                packageIdentifier={packageModel.package_identifier}
                ctaText={getLocalizedVIPPackageCost(packageModel)}
              />
            </View>
          ))}
          <View style={isWide && styles.column}>
            <SeasonPassBundleCard
              {...card}
              index={pricedPassBundles.length}
              bundleType={SeasonPassBundleType.Free}
              packageIdentifier={kSeasonPassFreeBundle}
              ctaText={loc('season_pass_start_free')}
            />
          </View>
        </View>
      </ScrollView>
      <DialogBackButtonHandler onPress={() => onPurchaseConfirm(kSeasonPassFreeBundle)} />
    </StandardOverlayAnimation>
  );
});

/**
 * Used by the styles while the module loads, so it must stay above them. The component reads it
 * only when it renders and can stand higher up.
 */
const kSceneWidth = 390;
/**
 * The first colour holds for the first 42 percent of the backdrop; the fade to ground.end takes
 * the rest.
 */
const belowScene = [0.42, 1];
/** On tablets. */
const kBesideEachOther = 700;

const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  title: {
    marginHorizontal: 20,
    marginBottom: 14,
    fontFamily: FontNames.museo900,
    fontSize: 24,
    lineHeight: 30,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  centred: { flexGrow: 1, justifyContent: 'center' },
  /** A wide screen shows it as a picture. */
  window: { alignSelf: 'center', width: kSceneWidth, marginTop: 40, borderRadius: 24 },
  passes: { gap: 18, paddingTop: 8, paddingHorizontal: 14 },
  beside: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: 1080, paddingTop: 24 },
  column: { flex: 1 },
});
