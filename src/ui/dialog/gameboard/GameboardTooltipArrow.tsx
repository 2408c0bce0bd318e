import { type ColorValue, Image, type ImageProps, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { NeutralColors } from '../../theme/tokens';
import { type GameboardArrowPosition, GameboardTooltipUtils, kArrowHeight, kArrowWidth } from './GameboardTooltipUtils';

interface GameboardTooltipArrowProps extends Omit<ImageProps, 'source'> {
  arrowPosition: GameboardArrowPosition;
}

export const GameboardTooltipArrow = ({ arrowPosition, style, ...imageProps }: GameboardTooltipArrowProps) => (
  <Image
    {...imageProps}
    source={Images.shape_tooltip_tail}
    style={[styles.arrow, arrowPosition !== 'top' && styles.hanging, style]}
  />
);

interface GameboardTooltipArrowViewProps {
  arrowPosition: GameboardArrowPosition;
  arrowLeft: number;
  arrowColor: ColorValue;
  /** The height of the point that it points at. */
  positionY: number;
  verticalOffset: number;
}

/** The arrow of a board's tooltip in its place, over the board's whole area. */
export const GameboardTooltipArrowView = ({
  arrowPosition,
  arrowLeft,
  arrowColor,
  positionY,
  verticalOffset,
}: GameboardTooltipArrowViewProps) => {
  const top = GameboardTooltipUtils.calculateArrowTop(arrowPosition, positionY, verticalOffset);
  return (
    <View pointerEvents="none" style={styles.layer}>
      <GameboardTooltipArrow
        arrowPosition={arrowPosition}
        tintColor={arrowColor}
        style={[styles.placed, { left: arrowLeft, top }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  arrow: { width: kArrowWidth, height: kArrowHeight },
  hanging: { transform: [{ scale: -1 }] },
  layer: { ...StyleSheet.absoluteFill, elevation: 1000, shadowColor: NeutralColors.black },
  placed: { position: 'absolute', zIndex: 1 },
});
