import type { ReactElement, Ref } from 'react';
import {
  Animated,
  type DimensionValue,
  Image,
  ImageBackground,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { StoreBonusTag } from '../../controls/StoreTags';
import { type StoreTabOptimizationSection, StoreTaxonomy } from '../../services/StoreTaxonomy';
import type { StoreCellOfferContent } from '../StoreCellOfferContent';
import { type HighlightHandle, useHighlight } from '../useHighlight';
import { BundleContents } from './BundleContents';

export interface OptimizedStoreBundleCellProps {
  width?: DimensionValue;
  height?: number;
  /** In place of the usual velvet. */
  backgroundImage?: ImageSourcePropType | null | undefined;
  /** Milliseconds. The cell does not tick: its owner draws it again. */
  timeRemaining?: number | undefined;
  titleText?: string | null | undefined;
  descriptionText?: string | null | undefined;
  /** Of both texts. */
  textStyle?: StyleProp<TextStyle>;
  offerContents?: readonly StoreCellOfferContent[];
  bundleContentsStyle?: StyleProp<ViewStyle>;
  imageUri?: ImageSourcePropType | null | undefined;
  packageImageStyle?: StyleProp<ImageStyle>;
  buyButtonText?: string | null | undefined;
  /** Crossed out before the price. */
  originalCost?: string | null | undefined;
  onBuyButtonPress?: () => unknown;
  /** Where it stands and what it sells, for the analytics. */
  optimizedStoreSection?: StoreTabOptimizationSection | undefined;
  packageId?: string | undefined;
  badgeText?: string | null | undefined;
  /** In place of the stamp. */
  customBadgeElement?: ReactElement;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<HighlightHandle>;
}

/** Several goods for one price, with all of them in sight. Whoever draws it gives it its texts and sells it. */
export const OptimizedStoreBundleCell = ({
  width = '100%',
  height = 200,
  textStyle,
  offerContents = [],
  ref,
  ...props
}: OptimizedStoreBundleCellProps) => {
  const scale = useHighlight(ref);
  const buy = () => {
    const { optimizedStoreSection, packageId = '' } = props;
    if (optimizedStoreSection) new StoreTaxonomy().trackOptimizedBuyButtonClicked(optimizedStoreSection, packageId);
    return props.onBuyButtonPress?.();
  };
  return (
    <View style={[styles.card, { width, minHeight: height }, props.style]}>
      <Ground image={props.backgroundImage} />
      <View style={styles.left}>
        <Animated.View style={[styles.heading, { transform: [{ scale }] }]}>
          <FittingText numberOfLines={1} role="heading" style={[styles.title, textStyle]}>
            {props.titleText}
          </FittingText>
        </Animated.View>
        <TimeTag left={props.timeRemaining} />
        {props.descriptionText && (
          <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={[styles.description, textStyle]}>
            {props.descriptionText}
          </FittingText>
        )}
        <BundleContents offerContents={offerContents} style={[styles.contents, props.bundleContentsStyle]} />
      </View>
      <View style={styles.right}>
        {props.imageUri && (
          <Image source={props.imageUri} resizeMode="contain" style={[styles.art, props.packageImageStyle]} />
        )}
        <StandardSecondaryButton
          buttonSize="small"
          disableUpperCasing
          onPress={() => void buy()}
          textStyle={styles.price}
        >
          {props.originalCost ? (
            <Text>
              <Text style={styles.originalCost}>{props.originalCost}</Text> {props.buyButtonText}
            </Text>
          ) : (
            props.buyButtonText
          )}
        </StandardSecondaryButton>
      </View>
      {props.customBadgeElement ?? (props.badgeText && <StoreBonusTag text={props.badgeText} style={styles.stamp} />)}
    </View>
  );
};

const Ground = ({ image }: { image: ImageSourcePropType | null | undefined }) =>
  image ? (
    <ImageBackground source={image} resizeMode="cover" style={styles.ground} />
  ) : (
    <Gradient colors={['#1D70C1', '#4A3EA5', '#6B3396']} end={{ x: 1, y: 0.7 }} style={styles.ground}>
      <View style={styles.rays}>
        <Rays radius={260} count={18} />
      </View>
    </Gradient>
  );

/** Days and hours, and in the last hour a clock that runs. */
const TimeTag = ({ left = 0 }: { left: number | undefined }) => {
  if (left <= 0) return null;
  return (
    <View style={[styles.time, left < kLastDay && styles.lastDay]}>
      {left < kHourInMillis ? (
        <Text style={styles.timeText}>{TimeUtils.getCountdownTimeText(left)}</Text>
      ) : (
        <CountdownClock timeRemaining={left} numComponents={2} imageStyle={styles.clock} textStyle={styles.timeText} />
      )}
    </View>
  );
};

const kLastDay = 24 * kHourInMillis;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 14,
    borderRadius: radii.card,
    boxShadow: '0 4px 0 #23195C',
  },
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: radii.card },
  rays: { position: 'absolute', right: 80, top: 70, opacity: 0.5 },
  left: { flex: 1.25 },
  heading: { transformOrigin: 'left' },
  title: { fontFamily: FontNames.museo900, fontSize: 24, lineHeight: 28, color: NeutralColors.white },
  description: {
    minHeight: 22,
    marginTop: 2,
    fontFamily: FontNames.museo500,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.white,
  },
  time: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 24,
    marginTop: 5,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: 'rgba(24,12,60,0.62)',
  },
  lastDay: { backgroundColor: semantic.bad },
  clock: { width: 14, height: 14, tintColor: NeutralColors.white },
  timeText: { marginLeft: 5, fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  contents: { marginTop: 'auto', paddingTop: 10 },
  right: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  art: { flex: 1, width: 140, maxWidth: '100%', minHeight: 110 },
  price: { minWidth: 112 },
  originalCost: { opacity: 0.8, textDecorationLine: 'line-through' },
  stamp: { position: 'absolute', right: -4, top: -8 },
});
