import { useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextProps, View, type ViewStyle } from 'react-native';
import { NeutralColors } from '../../theme/tokens';
import { DialogFadingAnimation } from '../animations/dialogAnimations';
import { DialogGameboardContainer } from '../blockers/DialogGameboardContainer';
import type { BoardPositionProps } from '../blockers/GameboardPositionableContent';
import { DialogBackButtonHandler } from '../standard/DialogBackButtonHandler';
import { DialogTapToClose } from '../standard/DialogTapToClose';
import { GameboardTooltipArrowView } from './GameboardTooltipArrow';
import { GameboardTooltipText } from './GameboardTooltipText';
import {
  type GameboardArrowPosition,
  GameboardTooltipUtils,
  kArrowWidth,
  kTooltipSideMargin,
  kTooltipWidth,
} from './GameboardTooltipUtils';

interface GameboardRectangularTooltipProps {
  /** The part of the board that it points at. */
  positionableProps: BoardPositionProps;
  content: string;
  textProps?: TextProps;
  backgroundStyle?: StyleProp<ViewStyle>;
  arrowPosition?: GameboardArrowPosition;
  backgroundColor?: ColorValue;
  borderRadius?: number;
  /** The least gaps to the sides of the board's area. */
  minMarginLeft?: number;
  minMarginRight?: number;
  tooltipBodyWidth?: number;
  verticalOffset?: number;
}

type Size = { readonly width: number; readonly height: number };

/** Below its part of the board the tooltip points at the lower edge, above it at the upper one. */
function anchorOf({ top, bottom, left = 0, width = 0, height = 0 }: BoardPositionProps, isBelow: boolean, area: Size) {
  const upper = top ?? 1 - (bottom ?? 0) - height;
  return { x: (left + width / 2) * area.width, y: (isBelow ? upper + height : upper) * area.height };
}

type BubbleProps = GameboardRectangularTooltipProps & { readonly area: Size };

/** A bubble with its arrow, in an area that is as large as that of the positions. */
export function GameboardTooltipBubble({
  area,
  positionableProps,
  content,
  textProps,
  backgroundStyle,
  arrowPosition = 'top',
  backgroundColor = NeutralColors.white,
  borderRadius = 10,
  minMarginLeft = kTooltipSideMargin,
  minMarginRight = kTooltipSideMargin,
  tooltipBodyWidth = kTooltipWidth,
  verticalOffset = 10,
}: BubbleProps) {
  const [bodyHeight, setBodyHeight] = useState(0);
  const { x, y } = anchorOf(positionableProps, arrowPosition === 'top', area);
  const furthest = area.width - minMarginRight - tooltipBodyWidth;
  const body = {
    left: Math.max(minMarginLeft, Math.min(x - tooltipBodyWidth / 2, furthest)),
    top: GameboardTooltipUtils.calculateTooltipBodyTop(arrowPosition, y, verticalOffset, bodyHeight),
    width: tooltipBodyWidth,
    borderRadius,
    backgroundColor,
  };
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, bodyHeight === 0 && styles.unmeasured]}>
      <GameboardTooltipArrowView
        arrowPosition={arrowPosition}
        arrowLeft={x - kArrowWidth / 2}
        arrowColor={backgroundColor}
        positionY={y}
        verticalOffset={verticalOffset}
      />
      <View
        style={[styles.body, body, backgroundStyle]}
        onLayout={({ nativeEvent }) => setBodyHeight(nativeEvent.layout.height)}
      >
        <GameboardTooltipText {...textProps} style={[styles.text, textProps?.style]}>
          {content}
        </GameboardTooltipText>
      </View>
    </View>
  );
}

/** Says something of a part of the board. A tap anywhere closes it. */
export const GameboardRectangularTooltip = (props: GameboardRectangularTooltipProps) => {
  const [area, setArea] = useState<Size>();
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <DialogFadingAnimation style={styles.layer}>
        <DialogTapToClose>
          <View style={styles.layer} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
            {area && <GameboardTooltipBubble {...props} area={area} />}
          </View>
        </DialogTapToClose>
      </DialogFadingAnimation>
    </DialogGameboardContainer>
  );
};

const styles = StyleSheet.create({
  layer: { width: '100%', height: '100%' },
  unmeasured: { opacity: 0 },
  body: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 14,
  },
  /** The bubble is white unless its caller has other plans. */
  text: { color: NeutralColors.quillInk },
});
