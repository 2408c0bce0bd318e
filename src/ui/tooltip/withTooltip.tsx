import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type Ref, useCallback, useContext, useEffect, useState } from 'react';
import { type AccessibilityProps, StyleSheet, View } from 'react-native';
import { assignRef } from '../hooks/assignRef';
import { useEventListener } from '../hooks/useEventListener';
import { AnchorTooltip, type PressableHandle } from './anchors/AnchorTooltip';
import type { TooltipDialogProps } from './dialog/TooltipDialogProps';
import type { TooltipEventProps, TouchableComponentProps } from './TooltipRequest';

type OwnTooltipProps = Omit<TooltipDialogProps, keyof TouchableComponentProps>;

export interface WithTooltipProps extends OwnTooltipProps {
  /** The event on the app's event bus that opens the tooltip. Its payload is a `TooltipEventProps` or nothing. */
  event: string;
  /** The event that takes it away. */
  hideEvent?: string | undefined;
  /** Milliseconds after which it goes by itself; 0 for never. */
  autoDismiss?: number | undefined;
}

/** What the wrapped component does not get. It may know `backgroundColor` and `textColor` too, which both are given. */
const tooltipOnly: Record<Exclude<keyof WithTooltipProps, 'backgroundColor' | 'textColor'>, true> = {
  event: true,
  hideEvent: true,
  autoDismiss: true,
  tooltipText: true,
  tooltipContent: true,
  tooltipPosition: true,
  arrowAlignment: true,
  arrowHorizontalOffset: true,
  arrowStyle: true,
  aboveArrowStyle: true,
  belowArrowStyle: true,
  tooltipStyle: true,
  backgroundTooltipStyle: true,
  tooltipTextStyle: true,
  tooltipUseHorizontal: true,
  tooltipWidth: true,
  tooltipMinScreenMargin: true,
  tooltipAdditionalLeftOffset: true,
  verticalDistanceBetweenTooltipAndComponent: true,
  verticalDistanceFromTopOrBottom: true,
  tooltipPillRounding: true,
  useStandardTooltip: true,
  useDynamicPositioning: true,
  forceFlow: true,
  minTimeOnScreenMS: true,
  onTooltipShown: true,
  onTooltipDismiss: true,
  onPressElsewhere: true,
  goesAfterMS: true,
  goesWithTouch: true,
};

const isForTooltip = (name: string) => name in tooltipOnly || name === 'backgroundColor' || name === 'textColor';

const pick = <Part extends object>(props: object, isWanted: (name: string) => boolean): Part =>
  Object.fromEntries(Object.entries(props).filter(([name]) => isWanted(name))) as Part;

/** Opens and closes the anchor's tooltip as the events say. */
function useTooltip(props: WithTooltipProps): AnchorTooltip {
  const navigation = useContext(NavigationContext);
  const [tooltip] = useState(() => new AnchorTooltip());
  useEventListener(props.event, (tooltipEventProps?: TooltipEventProps | null) => {
    const { autoDismiss, ...tooltipProps } = pick<WithTooltipProps>(props, isForTooltip);
    const { accessibilityLabel, 'aria-label': ariaLabel } = props as AccessibilityProps;
    void tooltip.show({
      tooltipProps,
      tooltipEventProps: tooltipEventProps ?? undefined,
      debugName: props.event,
      autoDismiss,
      label: accessibilityLabel ?? ariaLabel,
      onPress: (props as PressableHandle).onPress,
      isScreenFocused: () => navigation?.isFocused() !== false,
    });
  });
  useEventListener(props.hideEvent, () => tooltip.hide());
  useEffect(() => () => tooltip.hide(), [tooltip]);
  return tooltip;
}

/**
 * Makes an anchor of a component: `export const CapsuleButtonWithTooltip = withTooltip(CapsuleButton)`. It takes the
 * properties of both, and its tooltip opens at it when `event` comes. A press on the anchor goes through to what the
 * component's `ref` offers, `executeTooltip` or `onPress`, or else to its property `onPress`.
 */
export function withTooltip<Props extends object>(Component: ComponentType<Props>) {
  const WithTooltip = (props: Props & WithTooltipProps) => {
    const tooltip = useTooltip(props);
    const { ref } = props as { ref?: Ref<PressableHandle> };
    const takeHandle = useCallback(
      (handle: PressableHandle | null) => {
        tooltip.takeHandle(handle);
        return assignRef(ref, handle);
      },
      [tooltip, ref],
    );
    return (
      <View ref={tooltip.takePlace} style={styles.place}>
        <Component {...pick<Props>(props, name => !(name in tooltipOnly))} ref={takeHandle} />
      </View>
    );
  };
  WithTooltip.displayName = `${Component.displayName ?? Component.name}WithTooltip`;
  return WithTooltip;
}

/** The anchor is laid out as if nothing were around it. */
const styles = StyleSheet.create({ place: { display: 'contents' } });
