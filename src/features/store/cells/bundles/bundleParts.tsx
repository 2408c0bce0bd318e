import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { adjustHexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { SeasonPassOfferOrigin } from '../../offers/seasonPass';
import { type StoreTabOptimizationSection, StoreTaxonomy } from '../../StoreTaxonomy';

/** Velvet, unless the owner has a picture. */
export const BundleGround = ({ image }: { image: ImageSourcePropType | null | undefined }) =>
  image ? (
    <ImageBackground source={image} resizeMode="cover" style={styles.ground} />
  ) : (
    <Gradient colors={SkuUtils.getColours().offer} end={{ x: 1, y: 0.7 }} style={styles.ground}>
      <View style={styles.rays}>
        <Rays radius={260} count={18} />
      </View>
    </Gradient>
  );

/** Days and hours, and in the last hour a clock that runs. */
export const BundleTimeTag = ({ left = 0 }: { left: number | undefined }) => {
  if (left <= 0) return null;
  return (
    <View style={[styles.time, left < kDayInMillis && styles.lastDay]}>
      {left < kHourInMillis ? (
        <Text style={styles.timeText}>{TimeUtils.getCountdownTimeText(left)}</Text>
      ) : (
        <CountdownClock timeRemaining={left} numComponents={2} imageStyle={styles.clock} textStyle={styles.timeText} />
      )}
    </View>
  );
};

interface SeasonPassInfoProps {
  label: string;
  section: StoreTabOptimizationSection | undefined;
  packageId: string;
}

/** Opens the offer of the season pass. */
export const SeasonPassInfo = ({ label, section, packageId }: SeasonPassInfoProps) => {
  const explain = () => {
    StoreTaxonomy.trackOptimizedInfoButtonClicked(section, packageId);
    const { StoreOfferCell } = SeasonPassOfferOrigin;
    void DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.showVIPUnlockDialog(StoreOfferCell);
  };
  return (
    <BetterTouchableOpacity accessibilityLabel={label} hitSlop={12} onPress={explain} style={styles.seasonPassInfo}>
      <Image source={Images.icon_info_badge_on} style={styles.sign} />
    </BetterTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: radii.card },
  rays: { position: 'absolute', right: 80, top: 70, opacity: 0.5 },
  time: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 24,
    marginTop: 5,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: adjustHexOpacity(semantic.progressCapsule, 0.62),
  },
  lastDay: { backgroundColor: semantic.bad },
  clock: { width: 14, height: 14, tintColor: NeutralColors.white },
  timeText: { marginLeft: 5, fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  seasonPassInfo: {
    position: 'absolute',
    right: 10,
    top: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: semantic.act,
  },
  sign: { width: 12, height: 12, tintColor: NeutralColors.white },
});
