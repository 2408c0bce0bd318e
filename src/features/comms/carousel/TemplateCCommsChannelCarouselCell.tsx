/*
 * Lays out a promotion with its picture at the left and two texts beside it. As in the other
 * template, promotionOf supplies title, subtitle and press, and the model the rest. There is no
 * button here: ctaText is not drawn, and the press belongs to the cell.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { LeftImageCarouselCell } from '@/features/games-list/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { PromotionHeader } from './PromotionHeader';
import { promotionOf, type PromotionCellProps } from './promotionOf';

/** A promotion with its picture at the left. */
export const TemplateCCommsChannelCarouselCell = observer((props: PromotionCellProps) => {
  const { backgroundImageUrl, leftHeader, leftImageUrl, rightHeader } = props.model;
  const { press, subtitle, title } = promotionOf(props);
  // The pictures are handed over as bare uri strings, not as source objects. The title keeps to
  // one line and may shrink to 0.6 of its size; the subtitle may take two lines.
  return (
    <LeftImageCarouselCell
      backgroundImageUrl={backgroundImageUrl.uri}
      leftHeader={leftHeader}
      title={title}
      description={subtitle}
      renderRightHeader={() => <PromotionHeader text={rightHeader} />}
      leftImageUrl={leftImageUrl.uri}
      onPress={press}
    >
      <View style={styles.texts}>
        <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.title}>
          {title}
        </FittingText>
        <FittingText numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </FittingText>
      </View>
    </LeftImageCarouselCell>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center' },
  title: { fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  subtitle: { ...Fonts.label2, color: NeutralColors.white },
});
