/*
 * Draws one item on a card with a coloured header, a countdown in it, and a body of picture, texts
 * and buy button. Everything shown comes from the props, and the owner does the selling. The left
 * side can be replaced as a whole, or only its stamp, and Picture settles which stamp is drawn.
 * The ref goes to useHighlight, whose scale moves the header text and leaves the clock still.
 */
import type { ReactElement, Ref } from 'react';
import { Animated, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { spokenPrice } from '@/features/economy';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Header } from '@/ui/headers/Header';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { AccentColors, FontNames, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { StoreCard } from '../../controls/StoreCard';
import { StoreBonusTag } from '../../controls/StoreTags';
import '../../texts/storeTexts';
import { type HighlightHandle, useHighlight } from '../useHighlight';

interface StoreGenericBundleCellProps {
  headerText?: string | undefined;
  /** Milliseconds. The cell does not tick: its owner draws it again. */
  timeRemaining?: number | undefined;
  imageUri?: ImageSourcePropType | null | undefined;
  /** In place of the picture and its stamp. */
  customLeftContent?: ReactElement | undefined;
  /**
   * Only drawn when neither customLeftContent nor customBadgeElement is given; an empty text draws
   * no stamp.
   */
  badgeText?: string | null | undefined;
  /** In place of the stamp. */
  customBadgeElement?: ReactElement | undefined;
  titleText?: string | null | undefined;
  descriptionText?: string | null | undefined;
  buyButtonText?: string | null | undefined;
  onBuyButtonPress?: () => unknown;
  /**
   * Handed to the button unchanged, for owners that want something around its content.
   */
  buttonContentWrapper?: CapsuleButtonProps['innerContentWrapper'];
  ref?: Ref<HighlightHandle>;
}

/** One dear thing on a card of its own, in the store that has tabs. */
export const StoreGenericBundleCell = ({ timeRemaining = 0, ref, ...props }: StoreGenericBundleCellProps) => {
  // The ref is taken out of the props and ends here, so Picture does not get it when the remaining
  // props are spread.
  const scale = useHighlight(ref);
  // The pair is start and end of the header gradient, in that order; swapping them turns the
  // gradient round.
  const [start, end] = SkuUtils.getColours().MainColors.genericCarouselCellBackgroundGradientColors;
  // The clock is part of the header even without a time, and is then given 0. Title and price fall
  // back to empty texts for the button and its spoken label, since both may be null.
  return (
    <StoreCard>
      <Header linearGradientStartColor={start} linearGradientEndColor={end} style={styles.header}>
        <Animated.View style={[styles.heading, { transform: [{ scale }] }]}>
          <Text numberOfLines={1} role="heading" style={styles.headerText}>
            {props.headerText}
          </Text>
        </Animated.View>
        <CountdownClock
          hideClock
          timeRemaining={timeRemaining}
          numComponents={2}
          stringFormat={loc('offers_time_left')}
          style={styles.clock}
          textStyle={styles.time}
        />
      </Header>
      <View style={styles.body}>
        <View style={styles.picture}>{props.customLeftContent ?? <Picture {...props} />}</View>
        <View style={styles.texts}>
          <FittingText numberOfLines={2} style={styles.title}>
            {props.titleText}
          </FittingText>
          <Text style={styles.description}>{props.descriptionText}</Text>
          <CapsuleButton
            title={props.buyButtonText ?? ''}
            accessibilityLabel={spokenPrice(props.titleText ?? '', props.buyButtonText ?? '')}
            underlayColor={AccentColors.navy}
            onPress={() => props.onBuyButtonPress?.()}
            innerContentWrapper={props.buttonContentWrapper}
            style={styles.button}
          />
        </View>
      </View>
    </StoreCard>
  );
};

/**
 * A custom element wins over the badge text. The image and the stamp are independent, so a stamp
 * can stand without a picture.
 */
const Picture = ({ imageUri, badgeText, customBadgeElement }: StoreGenericBundleCellProps) => (
  <>
    {imageUri && <Image source={imageUri} resizeMode="contain" style={styles.art} />}
    <View style={styles.stamp}>
      {customBadgeElement ?? (badgeText ? <StoreBonusTag text={badgeText} width={58} height={58} /> : null)}
    </View>
  </>
);

/**
 * The header has the same corner radius as the card and clips its gradient to it. The picture of
 * 130 with 12 above and below makes the body at least 154 high, so header and body come to 198 or
 * more. The stamp hangs 4 over the top right corner of the picture: at a width of 58 it runs from
 * 76 to 134 across a box of 130. The margin of 6 adds to the gap of 4, which sets the button 10
 * below the description.
 */
const styles = StyleSheet.create({
  header: { height: 44, borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card, overflow: 'hidden' },
  heading: { flex: 1, paddingLeft: 16, transformOrigin: 'left' },
  headerText: { fontFamily: FontNames.museo700, fontSize: 18, color: NeutralColors.white },
  clock: { marginRight: 16 },
  time: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.white },
  body: { flexDirection: 'row', alignItems: 'center', padding: 12, gap: 12 },
  picture: { width: 130, height: 130, alignItems: 'center', justifyContent: 'center' },
  art: { width: '100%', height: '100%' },
  stamp: { position: 'absolute', top: -4, right: -4 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.quillInk },
  description: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: semantic.quietText },
  button: { position: 'relative', marginTop: 6, minWidth: 110 },
});
