import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { NeutralColors } from '@/ui/theme/tokens';
import { PromotionHeader } from './PromotionHeader';
import { promotionOf, type PromotionCellProps } from './promotionOf';

/** A promotion with its picture at the right, and a button. One without any text is all picture. */
export const TemplateACommsChannelCarouselCell = observer((props: PromotionCellProps) => {
  const { backgroundImageUrl, ctaText, leftHeader, rightHeader, rightImageUrl } = props.model;
  const { press, subtitle, title } = promotionOf(props);
  const hasTexts = Boolean(title || subtitle || leftHeader || rightHeader);
  return (
    <RightImageCarouselCell
      headerTitle={leftHeader}
      renderRightHeader={() => <PromotionHeader text={rightHeader} />}
      title={title}
      description={subtitle}
      image={rightImageUrl}
      backgroundImage={backgroundImageUrl}
      backgroundResizeMode={hasTexts ? 'cover' : 'contain'}
      disableBackgroundImageOptimization
      layout={props.layout}
      onPress={press}
    >
      {ctaText !== '' && (
        <CapsuleButton
          title={ctaText}
          underlayColor={NeutralColors.black}
          onPress={press}
          style={styles.button}
          titleStyle={styles.buttonTitle}
        />
      )}
    </RightImageCarouselCell>
  );
});

const styles = StyleSheet.create({
  button: { position: 'relative', alignSelf: 'flex-start', marginTop: 8, borderColor: NeutralColors.white },
  buttonTitle: { color: NeutralColors.white },
});
