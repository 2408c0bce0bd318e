import { type ReactNode, useState } from 'react';
import {
  type ColorValue,
  PixelRatio,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { extractBreadcrumbString } from '../../dialog/standard/extractBreadcrumbString';
import { useMountEffect } from '../../hooks/useMountEffect';
import { type ArrowAlignment, type ArrowPosition, TooltipArrowSharedStyle } from './arrowStyles';
import { backOf, backShadowOf, kBubbleBack } from './backOf';
import { BubbleText } from './BubbleText';

interface TooltipProps {
  /** Without one there is no arrow. */
  arrowPosition?: ArrowPosition | undefined;
  arrowAlignment?: ArrowAlignment | undefined;
  arrowHorizontalOffset?: number | undefined;
  /** Rounds the bubble fully. */
  pillShape?: boolean | undefined;
  /** May name another colour for the arrow, as the one visible border of a triangle. */
  arrowStyle?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of the text. */
  tooltipContent?: ReactNode;
  tooltipText?: ReactNode;
  tooltipTextStyle?: StyleProp<TextStyle>;
  /** Told the bubble's height whenever it is laid out. */
  onLayoutHeight?: ((height: number) => void) | undefined;
  /** Measures the bubble and its arrow together. */
  onLayout?: ViewProps['onLayout'];
}

/** A bubble whose arrow can point up or down at what it speaks of. The arrow grows with the bubble. */
export const Tooltip = ({
  arrowPosition,
  arrowAlignment = 'none',
  arrowHorizontalOffset = 0,
  pillShape = false,
  arrowStyle,
  backgroundStyle,
  style,
  tooltipContent,
  tooltipText,
  tooltipTextStyle,
  onLayoutHeight,
  onLayout,
}: TooltipProps) => {
  useBreadcrumbs(tooltipText);
  const [height, setHeight] = useState(0);
  const size = PixelRatio.roundToNearestPixel(height / 2);
  const styles = TooltipArrowSharedStyle.getOrCreateStyle(
    arrowPosition,
    arrowAlignment,
    arrowHorizontalOffset,
    size,
    pillShape,
  );
  const background = StyleSheet.flatten([styles.background, backgroundStyle]) as ViewStyle;
  const hasArrow = arrowAlignment !== 'none';
  const measure: ViewProps['onLayout'] = ({ nativeEvent }) => {
    setHeight(nativeEvent.layout.height);
    onLayoutHeight?.(nativeEvent.layout.height);
  };
  return (
    <View onLayout={onLayout} style={[styles.container, style]}>
      {hasArrow && arrowPosition === 'top' && (
        <View
          style={[styles.arrowTop, { borderBottomColor: background.backgroundColor }, arrowStyle, standing(arrowStyle)]}
        />
      )}
      <View onLayout={measure} style={[backStyleOf(background.backgroundColor), background]}>
        {tooltipContent ?? <BubbleText style={[styles.tooltipTitle, tooltipTextStyle]}>{tooltipText}</BubbleText>}
      </View>
      {hasArrow && arrowPosition === 'bottom' && (
        <View style={[styles.arrowBottom, arrowStyle, hanging(arrowStyle, background.backgroundColor)]} />
      )}
    </View>
  );
};

const useBreadcrumbs = (tooltipText: ReactNode) => {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  useMountEffect(() => {
    const metadata = { template: 'tooltip', tooltipText: extractBreadcrumbString(tooltipText) };
    loggingService.leaveBreadcrumb('Mount', metadata);
    return () => loggingService.leaveBreadcrumb('Unmount', metadata);
  });
};

const backStyleOf = (face: ColorValue | undefined): ViewStyle | undefined => {
  const boxShadow = backShadowOf(face);
  return boxShadow ? { marginBottom: kBubbleBack, boxShadow } : undefined;
};

/** A style made for an arrow on the other side gives its height all the same. */
const standing = (arrowStyle: StyleProp<ViewStyle>): ViewStyle => {
  const { borderTopWidth, borderBottomWidth = borderTopWidth } = StyleSheet.flatten(arrowStyle) ?? {};
  return { borderTopWidth: 0, ...(borderBottomWidth && { borderBottomWidth }) };
};

/** An arrow below the bubble hangs from its back: one in the bubble's own colour takes that of the back. */
const hanging = (arrowStyle: StyleProp<ViewStyle>, face: ColorValue | undefined): ViewStyle => {
  const own = StyleSheet.flatten(arrowStyle) ?? {};
  const { borderBottomWidth, borderTopWidth = borderBottomWidth, borderTopColor = face } = own;
  return {
    borderBottomWidth: 0,
    ...(borderTopWidth && { borderTopWidth }),
    borderTopColor: borderTopColor === face ? (backOf(face) ?? face) : borderTopColor,
  };
};
