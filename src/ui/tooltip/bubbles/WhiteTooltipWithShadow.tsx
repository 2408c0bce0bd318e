import { type ReactNode, useRef, useState } from 'react';
import {
  type HostInstance,
  Image,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { isAndroid } from '@/core/build/isAndroid';
import { ScreenSize } from '@/core/device/ScreenSize';
import { Fonts, NeutralColors, ShadowStyles } from '../../theme/tokens';
import type { AnchorPosition, TooltipPosition } from '../TooltipRequest';
import { BubbleText } from './BubbleText';
import { outlineShadow } from './outlineShadow';
import { kTooltipWidth } from './StandardTooltipsStyles';

/** The least distance from every edge of the screen. */
const kMargin = 5;
const kTailWidth = 18;
const kPadding = 13;

interface WhiteTooltipWithShadowProps {
  message?: ReactNode;
  /** Takes the place of the text. */
  tooltipContent?: ReactNode;
  tooltipPosition?: TooltipPosition | undefined;
  /** Place the tooltip on either side of its anchor. */
  aboveStyle?: StyleProp<ViewStyle>;
  belowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  touchableComponentPosition?: AnchorPosition | undefined;
  /** It changes sides when it would reach beyond the screen. */
  useDynamicPositioning?: boolean | undefined;
  hideArrow?: boolean | undefined;
}

const leftFor = (centre: number, width: number) => {
  const furthest = ScreenSize.screenWidth() - kMargin - width;
  return Math.max(kMargin, Math.min(centre - width / 2, furthest));
};

/** The white standard tooltip: over its anchor as far as the screen allows, its tail at the anchor's middle. */
export const WhiteTooltipWithShadow = ({
  message,
  tooltipContent,
  tooltipPosition,
  aboveStyle,
  belowStyle,
  style,
  touchableComponentPosition: anchor,
  useDynamicPositioning = false,
  hideArrow = false,
}: WhiteTooltipWithShadowProps) => {
  const view = useRef<HostInstance>(null);
  const [width, setWidth] = useState(kTooltipWidth);
  /** The side found by measuring. Until then nothing may be seen of a tooltip that could still change sides. */
  const [measuredSide, setMeasuredSide] = useState<TooltipPosition>();
  const isAbove = (measuredSide ?? tooltipPosition) === 'above';
  const isHidden = useDynamicPositioning && !measuredSide;

  const centre = (anchor?.pageX ?? 0) + (anchor?.width ?? 0) / 2;
  const left = leftFor(centre, width);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    setWidth(layout.width);
    if (!isHidden) return;
    view.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
      const reachesBelow = height + pageY > ScreenSize.windowHeight() - kMargin;
      const reachesAbove = pageY < kMargin;
      setMeasuredSide(reachesBelow ? 'above' : reachesAbove ? 'below' : (tooltipPosition ?? 'below'));
    });
  };
  const tail = !hideArrow && (
    <Image
      source={isAndroid() ? Images.tooltip_tail_with_dropshadow : Images.tooltip_tail}
      style={[styles.tail, isAbove ? styles.tailBelow : styles.tailAbove, { left: centre - left - kTailWidth / 2 }]}
    />
  );
  return (
    <View
      ref={view}
      onLayout={measure}
      style={[{ left }, styles.container, isAbove ? aboveStyle : belowStyle, style, isHidden && styles.hidden]}
    >
      {!isAbove && tail}
      <View style={[styles.bubble, !useDynamicPositioning && { width }]}>
        {tooltipContent ?? <BubbleText style={styles.text}>{message}</BubbleText>}
      </View>
      {isAbove && tail}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { ...outlineShadow, position: 'absolute' },
  hidden: { opacity: 0 },
  bubble: {
    elevation: ShadowStyles.tooltip.elevation,
    alignItems: 'center',
    padding: kPadding,
    borderRadius: 10,
    backgroundColor: NeutralColors.white,
  },
  text: {
    ...Fonts.body,
    maxWidth: kTooltipWidth - 2 * kPadding,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  tail: { width: kTailWidth, height: 12, elevation: ShadowStyles.tooltip.elevation, zIndex: 1 },
  /** Both overlap the bubble by a point. */
  tailAbove: { transform: [{ translateY: 1 }, { rotate: '180deg' }] },
  tailBelow: { transform: [{ translateY: -1 }], resizeMode: 'contain' },
});
