/*
 * Draws a wide bundle card: title, time, description and contents on the left, picture and buy
 * button on the right, all over a background. It reads no package and no offer; the texts, images
 * and time come in as props, so different owners can use it. A press is tracked first, if the
 * section is known, and then passed to the owner. The ref goes to useHighlight, whose scale moves
 * the heading alone.
 */
import type { Ref } from 'react';
import {
  Animated,
  type DimensionValue,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { spokenPrice } from '@/features/economy';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { type StoreTabOptimizationSection, StoreTaxonomy } from '../../StoreTaxonomy';
import type { StoreCellOfferContent } from '../StoreCellOfferContent';
import { type HighlightHandle, useHighlight } from '../useHighlight';
import { BundleContents } from './BundleContents';
import { BundleGround, BundleTimeTag, SeasonPassInfo } from './bundleParts';

interface OptimizedStoreBundleCellProps {
  width?: DimensionValue;
  /**
   * A minimum, not a fixed height: the card grows when its contents need more.
   */
  height?: number;
  /** In place of the usual velvet. */
  backgroundImage?: ImageSourcePropType | null | undefined;
  /** Milliseconds. The cell does not tick: its owner draws it again. */
  timeRemaining?: number | undefined;
  titleText?: string | null | undefined;
  descriptionText?: string | null | undefined;
  /** The style of both texts. */
  textStyle?: StyleProp<TextStyle>;
  offerContents?: readonly StoreCellOfferContent[];
  imageUri?: ImageSourcePropType | null | undefined;
  /**
   * Also goes into the spoken label of the button, together with the title; a missing one counts
   * as an empty text there.
   */
  buyButtonText?: string | null | undefined;
  onBuyButtonPress?: () => unknown;
  /** Where it stands and what it sells, for the analytics. */
  optimizedStoreSection?: StoreTabOptimizationSection | undefined;
  packageId?: string | undefined;
  /** An "i" that opens the offer of the season pass. */
  showRewardPassIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<HighlightHandle> | undefined;
}

/** Several goods for one price, with all of them in sight. The caller passes the texts and sells it. */
export const OptimizedStoreBundleCell = ({
  width = '100%',
  height = 200,
  textStyle,
  offerContents = [],
  ref,
  ...props
}: OptimizedStoreBundleCellProps) => {
  // The hook takes the ref, so the owner holds a highlight handle and not the view itself.
  const scale = useHighlight(ref);
  const boxShadow = `0 4px 0 ${SkuUtils.getColours().velvetBack}`;
  const buy = () => {
    const { optimizedStoreSection, packageId = '' } = props;
    // Without a section the purchase still goes ahead, but nothing is tracked. The tracking comes
    // first, so it does not wait for the purchase or depend on how it ends.
    if (optimizedStoreSection) StoreTaxonomy.trackOptimizedBuyButtonClicked(optimizedStoreSection, packageId);
    return props.onBuyButtonPress?.();
  };
  // The style of the owner comes last and can override the width, minimum height and shadow. The
  // text style follows the same order, so a colour passed in replaces the white of title and
  // description.
  return (
    <View style={[styles.card, { width, minHeight: height, boxShadow }, props.style]}>
      <BundleGround image={props.backgroundImage} />
      <View style={styles.left}>
        <Animated.View style={[styles.heading, { transform: [{ scale }] }]}>
          <FittingText numberOfLines={1} role="heading" style={[styles.title, textStyle]}>
            {props.titleText}
          </FittingText>
        </Animated.View>
        <BundleTimeTag left={props.timeRemaining} />
        {props.descriptionText && (
          <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={[styles.description, textStyle]}>
            {props.descriptionText}
          </FittingText>
        )}
        <BundleContents offerContents={offerContents} style={styles.contents} />
      </View>
      <View style={styles.right}>
        {props.imageUri && (
          <View style={styles.picture}>
            <Image source={props.imageUri} resizeMode="contain" style={styles.art} />
          </View>
        )}
        <StandardSecondaryButton
          accessibilityLabel={spokenPrice(props.titleText ?? '', props.buyButtonText ?? '')}
          buttonSize="small"
          disableUpperCasing
          onPress={() => void buy()}
          textStyle={styles.price}
        >
          {props.buyButtonText}
        </StandardSecondaryButton>
      </View>
      {props.showRewardPassIcon && (
        <SeasonPassInfo
          label={props.titleText ?? ''}
          section={props.optimizedStoreSection}
          packageId={props.packageId ?? ''}
        />
      )}
    </View>
  );
};

/**
 * The shares of 1.25 and 1 give the left side about five ninths of the card. The automatic top
 * margin pushes the contents to the bottom, level with the button, however few texts stand above
 * them. The heading scales from its left edge, so it grows to the right and its start stays in
 * line with the texts below.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 14,
    borderRadius: radii.card,
  },
  left: { flex: 1.25, paddingRight: 5 },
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
  contents: { marginTop: 'auto', paddingTop: 10 },
  right: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  picture: { flex: 1, width: 140, maxWidth: '100%' },
  art: { flex: 1, width: '100%', minHeight: 110 },
  price: { minWidth: 112 },
});
