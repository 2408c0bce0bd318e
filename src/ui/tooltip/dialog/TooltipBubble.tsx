/*
 * Draws a tooltip's bubble as one of three kinds: the white standard one, a pill at the side of
 * the screen, or a bubble with an arrow. TooltipBubble chooses by the props, and each kind takes
 * its vertical place from stylesOf. An arrow bubble that has to find its anchor needs two passes:
 * it is first laid out at the margin, onLayout stores its size, and the next render moves it until
 * the arrow meets the anchor.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, type ViewStyle } from 'react-native';
import { StyleCache } from '../../theme/StyleCache';
import { AccentColors, Fonts, NeutralColors } from '../../theme/tokens';
import { kBubbleBack } from '../bubbles/backOf';
import { PillTooltip } from '../bubbles/PillTooltip';
import { kTooltipWidth } from '../bubbles/StandardTooltipsStyles';
import { Tooltip } from '../bubbles/Tooltip';
import { WhiteTooltipWithShadow } from '../bubbles/WhiteTooltipWithShadow';
import type { AnchorPosition } from '../TooltipRequest';
import type { ShownTooltipDialogProps } from './TooltipDialog';
import { pointingLeftData, tooltipBottom, tooltipLeftData, type TooltipLeftData, tooltipTop } from './tooltipPlacement';

type TooltipBubbleProps = ShownTooltipDialogProps & { anchor: AnchorPosition | undefined };

/**
 * Gives undefined when the caller draws nothing of its own, and the text is then used. The cast is
 * needed because the callback's parameter is typed `never`, which lets callers declare whatever
 * event data they expect.
 */
const contentOf = ({ tooltipContent, tooltipContentEventData }: TooltipBubbleProps) =>
  tooltipContent?.(tooltipContentEventData as never);

/**
 * Everything but 'above' ends up below, a missing position too. A function is called anew on each
 * render, so its answer may change while the tooltip is up.
 */
const sideOf = ({ tooltipPosition }: TooltipBubbleProps) =>
  (typeof tooltipPosition === 'function' ? tooltipPosition() : tooltipPosition) === 'above' ? 'above' : 'below';

/** What depends on where the anchor is, and on the tooltip's colours. */
function stylesOf(props: TooltipBubbleProps, left: number) {
  const { anchor, backgroundColor = AccentColors.merlot, textColor = NeutralColors.white } = props;
  // All values that vary go in as arguments, in the order of the factory at styleCache. A new one
  // has to be added in both places.
  return styleCache.getOrCreateStyle(
    tooltipTop(anchor, props),
    tooltipBottom(anchor, props),
    left,
    backgroundColor,
    textColor,
  );
}

/** The bubble of a tooltip dialog, of whichever kind was asked for, on its side of the anchor. */
export const TooltipBubble = (props: TooltipBubbleProps) => {
  // The standard bubble wins over a pill rounding when both are set. A rounding together with an
  // arrow gives the arrow bubble, since a pill has no arrow.
  if (props.useStandardTooltip) return <StandardBubble {...props} />;
  const { tooltipPillRounding, arrowAlignment = 'none' } = props;
  return tooltipPillRounding && arrowAlignment === 'none' ? <PillBubble {...props} /> : <ArrowBubble {...props} />;
};

const StandardBubble = (props: TooltipBubbleProps) => {
  // Only `above` and `below` are read from these styles, so a constant 0 will do for the left
  // edge.
  const styles = stylesOf(props, 0);
  return (
    <WhiteTooltipWithShadow
      message={props.tooltipText}
      tooltipContent={contentOf(props)}
      tooltipPosition={sideOf(props)}
      useDynamicPositioning={props.useDynamicPositioning}
      aboveStyle={styles.above}
      belowStyle={styles.below}
      touchableComponentPosition={props.anchor}
      hideArrow={(props.arrowAlignment ?? 'none') === 'none'}
      style={props.tooltipStyle}
    />
  );
};

const PillBubble = (props: TooltipBubbleProps) => {
  // TooltipBubble comes here only with a rounding set; the default merely satisfies the type.
  const { anchor, tooltipPillRounding: rounding = 'right' } = props;
  const styles = stylesOf(props, tooltipLeftData(anchor, props).left);
  return (
    <PillTooltip
      rounding={rounding}
      style={[
        styles[sideOf(props)],
        props.tooltipUseHorizontal && styles.left,
        styles.pill,
        fixed.pill,
        rounding === 'left' ? fixed.atRightEdge : fixed.atLeftEdge,
        props.tooltipStyle,
      ]}
      contentStyle={fixed.pillContent}
    >
      {contentOf(props) ?? props.tooltipText}
    </PillTooltip>
  );
};

/** A style that says itself where the bubble goes. */
const isPlaced = (style: ViewStyle | null | undefined) =>
  [style?.left, style?.right, style?.start, style?.end, style?.alignSelf].some(side => side !== undefined);

/** Half the width of an arrow. */
const kArrow = 9;

/**
 * Chooses between the caller's own horizontal place and one worked out from the measured bubble.
 * Until the first layout the width is 0, and pointingLeftData answers with the margin and no
 * correction.
 */
function useLeftData(props: TooltipBubbleProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { anchor, tooltipUseHorizontal, arrowAlignment = 'none' } = props;
  // The measured view includes the arrow and the darker back, but arrowCentre counts from half the
  // height of the bubble alone, so both are taken off.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height - kArrow - kBubbleBack });
  const callersOwn = tooltipLeftData(anchor, props);
  // The bubble looks for its anchor only if nobody else has placed it. A `left: 0` in the caller's
  // style counts as a place, because the check is for undefined and not for a falsy value.
  const isPointing = anchor && !tooltipUseHorizontal && !isPlaced(StyleSheet.flatten(props.tooltipStyle));
  // An arrow is made of borders, so its left border is half its width. A caller's wider arrow has
  // to be counted here, or its middle would miss the anchor.
  const half = StyleSheet.flatten(props.arrowStyle)?.borderLeftWidth ?? kArrow;
  const leftData: TooltipLeftData = isPointing
    ? pointingLeftData(anchor, size, arrowAlignment, Number(half), props.tooltipMinScreenMargin)
    : callersOwn;
  // Without a left edge of either sort the bubble is centred by alignSelf, as when there is no
  // anchor.
  return { ...leftData, hasLeft: isPointing || tooltipUseHorizontal, measure };
}

const ArrowBubble = (props: TooltipBubbleProps) => {
  // The correction moves the arrow back over the anchor after the screen's edge has pushed the
  // bubble. A caller's arrowHorizontalOffset replaces it, even when that is 0.
  const { left, correction, hasLeft, measure } = useLeftData(props);
  const styles = stylesOf(props, left);
  const isAbove = sideOf(props) === 'above';
  return (
    <Tooltip
      onLayout={measure}
      arrowPosition={isAbove ? 'bottom' : 'top'}
      arrowAlignment={props.arrowAlignment}
      arrowHorizontalOffset={props.arrowHorizontalOffset ?? correction}
      arrowStyle={[fixed.arrow, props.arrowStyle, isAbove ? props.aboveArrowStyle : props.belowArrowStyle]}
      pillShape
      style={[
        fixed.bubble,
        isAbove ? styles.above : styles.below,
        hasLeft ? styles.left : fixed.inTheMiddle,
        props.tooltipStyle,
      ]}
      backgroundStyle={[styles.background, props.backgroundTooltipStyle]}
      tooltipContent={contentOf(props)}
      tooltipText={props.tooltipText}
      tooltipTextStyle={props.tooltipTextStyle ?? styles.text}
    />
  );
};

/**
 * Stands below the functions that use it, which works because they run only at render, when the
 * module has loaded.
 */
const styleCache = new StyleCache((top: number, bottom: number, left: number, backgroundColor: string, color: string) =>
  StyleSheet.create({
    above: { position: 'absolute', bottom },
    below: { position: 'absolute', top },
    left: { left },
    background: { paddingHorizontal: 16, paddingTop: 11, paddingBottom: 12, borderRadius: 12, backgroundColor },
    text: { ...Fonts.label2, textAlign: 'center', color },
    pill: { backgroundColor },
  }),
);

/**
 * These come before the caller's styles in each list, so a caller can still override the widths
 * and the arrow's borders.
 */
const fixed = StyleSheet.create({
  bubble: { maxWidth: kTooltipWidth },
  inTheMiddle: { alignSelf: 'center' },
  /** The same for every height of bubble, and beside its curve too. */
  arrow: {
    marginTop: 0,
    marginBottom: 0,
    borderLeftWidth: kArrow,
    borderRightWidth: kArrow,
    borderTopWidth: kArrow,
    borderBottomWidth: kArrow,
  },
  /** Also on a small phone its round end stays off the other edge. */
  pill: { maxWidth: kTooltipWidth + 20 },
  atLeftEdge: { left: 0 },
  atRightEdge: { right: 0 },
  pillContent: { paddingVertical: 20 },
});
