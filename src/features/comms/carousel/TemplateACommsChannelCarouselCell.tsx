/*
 * Lays out a promotion with its texts, an optional button and an optional picture at the right.
 * Headers and pictures come straight from the model, while title, subtitle and press come from
 * promotionOf, which may put a friend's invitation in their place.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { PromotionHeader } from './PromotionHeader';
import { promotionOf, type PromotionCellProps } from './promotionOf';

/** A promotion with its picture at the right, and a button. One without any text is all picture. */
export const TemplateACommsChannelCarouselCell = observer((props: PromotionCellProps) => {
  const { backgroundImageUrl, ctaText, leftHeader, rightHeader, rightImageUrl } = props.model;
  const { press, subtitle, title } = promotionOf(props);
  // ctaText does not count: a promotion with nothing but a button is still treated as a picture
  // and shown whole with 'contain'. A single header is enough for 'cover', which fills the cell
  // and may crop.
  const hasTexts = Boolean(title || subtitle || leftHeader || rightHeader);
  // A right picture with an empty uri is passed as undefined, so that the cell gets no picture at
  // all rather than one without a source.
  return (
    <RightImageCarouselCell
      headerTitle={leftHeader}
      renderRightHeader={() => <PromotionHeader text={rightHeader} isBesidePicture />}
      title={title}
      description={subtitle}
      image={rightImageUrl.uri ? rightImageUrl : undefined}
      backgroundImage={backgroundImageUrl}
      backgroundResizeMode={hasTexts ? 'cover' : 'contain'}
      disableBackgroundImageOptimization
      layout={props.layout}
      onPress={press}
    >
      {ctaText !== '' && (
        // The whole cell is pressed, and does the same.
        <View style={styles.button}>
          <FittingText numberOfLines={1} style={styles.buttonTitle}>
            {ctaText}
          </FittingText>
        </View>
      )}
    </RightImageCarouselCell>
  );
});

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 80,
    height: 28,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  buttonTitle: { ...Fonts.smallCta, color: AccentColors.navy },
});
