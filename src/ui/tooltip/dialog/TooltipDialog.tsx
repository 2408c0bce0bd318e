/*
 * Shows a tooltip over the whole screen and decides what each press does to it. Presses are only
 * noted in refs while the tooltip is up; they are passed on from the unmount cleanup, so the
 * anchor's action never runs before the tooltip has gone. Taps go through the local dismiss, which
 * respects the least time on screen, while the back button, the timer and the handle's
 * dialogController close it directly. A position sent through the handle replaces the one from the
 * props.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, type NativeTouchEvent, StyleSheet, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { TimeUtils } from '@/core/time/TimeUtils';
import { BetterTouchableHighlight } from '../../controls/BetterTouchableHighlight';
import { useDialogController } from '../../dialog/stack/DialogContext';
import { DialogDismissWhenOffline } from '../../dialog/stack/DialogDismissWhenOffline';
import { useLatest } from '../../hooks/useLatest';
import { useMountEffect } from '../../hooks/useMountEffect';
import { OverlaySafeArea } from '../../overlay/OverlaySafeArea';
import { useAnnouncement } from '../../platform/announce';
import { useHardwareBack } from '../../platform/BackButtonInterceptor';
import { InteractionManager } from '../../platform/InteractionManager';
import { useTouchAnywhere } from '../../platform/touches';
import { motion } from '../../theme/tokens';
import { StandardTooltipAnimation } from '../StandardTooltipAnimation';
import type { AnchorPosition } from '../TooltipRequest';
import { TooltipBubble } from './TooltipBubble';
import type { TooltipDialogHandle, TooltipDialogProps } from './TooltipDialogProps';

/**
 * Adds what the event brought along; the bubble hands it to tooltipContent.
 */
export interface ShownTooltipDialogProps extends TooltipDialogProps {
  tooltipContentEventData?: unknown;
}

/** Follows one tooltip from its appearance to the press that it passes on. */
function useTooltipLife(props: TooltipDialogProps, updateTouchableComponentPosition: (to: AnchorPosition) => void) {
  const dialogController = useDialogController();
  // The moment of appearance in milliseconds, not a duration. It is set on mount and compared in
  // dismiss.
  const timeOnScreen = useRef(0);
  const shouldCompleteOnPress = useRef(false);
  const pressElsewhere = useRef<NativeTouchEvent>(undefined);
  // The effect below runs once, so plain props in its cleanup would be those of the first render.
  // Through this ref it calls the latest callbacks.
  const latest = useLatest(props);

  const dismiss = () => {
    // With a least time of 3000, a tap after one second does nothing here, but the caller has
    // already noted it in its ref.
    if (!TimeUtils.isRecent(timeOnScreen.current, props.minTimeOnScreenMS ?? 0)) void dialogController?.dismiss();
  };
  const componentPressed = () => {
    // A press that comes too early to close the tooltip still counts once it has gone.
    shouldCompleteOnPress.current = true;
    dismiss();
  };

  // A touch reported without an event clears the noted press, so onPressElsewhere is not called
  // for it.
  const otherPressed = (press?: GestureResponderEvent | null) => {
    pressElsewhere.current = press?.nativeEvent;
    dismiss();
  };

  const handle: TooltipDialogHandle = { updateTouchableComponentPosition, dismiss, dialogController };
  // The handle is given out once, on mount. The cleanup tells onTooltipDismiss first and then
  // passes on at most one press; the anchor's goes before one made elsewhere.
  useMountEffect(() => {
    timeOnScreen.current = Date.now();
    latest.current.onTooltipShown?.(handle);
    const { goesAfterMS } = latest.current;
    // Neither undefined nor 0 starts a timer. When it fires it closes the tooltip whatever the
    // least time says.
    const timer = goesAfterMS && setTimeout(() => void dialogController?.dismiss(), goesAfterMS);
    return () => {
      clearTimeout(timer || undefined);
      const { onTooltipDismiss, onPressElsewhere, touchableComponentOnPress } = latest.current;
      const press = pressElsewhere.current;
      onTooltipDismiss?.();
      if (shouldCompleteOnPress.current) passOn(touchableComponentOnPress);
      else if (press && onPressElsewhere) passOn(() => onPressElsewhere(press));
    };
  });
  /** A player who wants to leave need not wait until the text has been read. The press does nothing else. */
  const backPressed = () => {
    // Both notes are cleared before closing, because the cleanup reads them. An earlier press that
    // came too soon would otherwise still be carried out.
    shouldCompleteOnPress.current = false;
    pressElsewhere.current = undefined;
    void dialogController?.dismiss();
  };
  return { otherPressed, componentPressed, backPressed };
}

/** The anchor acts when nothing moves any more, or what it opens would come up under a tooltip that is still leaving. */
const passOn = (press: (() => unknown) | undefined) =>
  InteractionManager.runAfterInteractions(() => void requestAnimationFrame(() => press?.()));

/**
 * Lets the state setter return the old object for an unchanged place, and React then has nothing
 * new to draw. An anchor may therefore report its position as often as it likes.
 */
const isSamePlace = (from: AnchorPosition, to: AnchorPosition) =>
  from.pageX === to.pageX && from.pageY === to.pageY && from.width === to.width && from.height === to.height;

/** The anchor's own area, inside the safe area. */
const areaOf = ({ pageX, pageY, width, height }: AnchorPosition) => ({
  left: pageX,
  top: pageY - DeviceInfoService.safeArea().top,
  width,
  height,
});

/** A tooltip as the content of a dialog: it covers the screen, and a tap anywhere closes it. */
export const TooltipDialog = (props: ShownTooltipDialogProps) => {
  const { touchableComponentOnPress, forceFlow = false, goesAfterMS, goesWithTouch = false, tooltipText } = props;
  // Only plain text can be announced or serve as the label of the anchor's area; other nodes give
  // undefined.
  const text = typeof tooltipText === 'string' ? tooltipText : undefined;
  useAnnouncement(text);
  // A tooltip that goes by itself or with a touch lets touches through to what lies below.
  const isInWay = goesAfterMS === undefined && !goesWithTouch;
  const [movedTo, setMovedTo] = useState<AnchorPosition>();
  const anchor = movedTo ?? props.touchableComponentPosition;
  const { otherPressed, componentPressed, backPressed } = useTooltipLife(props, to =>
    setMovedTo(from => (from && isSamePlace(from, to) ? from : to)),
  );
  // Without an action on the anchor, forceFlow would leave no tap that closes the tooltip, so it
  // is ignored then.
  const tap = forceFlow && touchableComponentOnPress ? undefined : otherPressed;
  // Hooks may not be called conditionally, so the condition is inside.
  useTouchAnywhere(() => goesWithTouch && otherPressed());
  // Back closes either sort of tooltip, but true is returned only for one that is in the way.
  useHardwareBack(() => {
    backPressed();
    return isInWay;
  });
  // The anchor's area comes after the full-screen touchable and so lies on top of it: a press
  // there counts as one on the anchor and not as a tap elsewhere.
  return (
    <StandardTooltipAnimation
      slideFromRight={props.tooltipPillRounding === 'left'}
      entryDuration={motion.fade.duration}
      pointerEvents={isInWay ? undefined : 'none'}
      style={styles.root}
    >
      <DialogDismissWhenOffline />
      <OverlaySafeArea>
        <View style={styles.safeArea}>
          <BetterTouchableHighlight
            accessibilityRole="none"
            underlayColor="transparent"
            debounceDuration={0}
            onPress={tap}
            style={styles.root}
          >
            <TooltipBubble {...props} anchor={anchor} />
          </BetterTouchableHighlight>
          {anchor && touchableComponentOnPress && (
            <BetterTouchableHighlight
              aria-label={props.touchableComponentName || text}
              debounceDuration={0}
              onPress={componentPressed}
              style={[styles.anchor, areaOf(anchor)]}
            />
          )}
        </View>
      </OverlaySafeArea>
    </StandardTooltipAnimation>
  );
};

const styles = StyleSheet.create({
  root: { width: '100%', height: '100%' },
  safeArea: { flex: 1 },
  anchor: { position: 'absolute' },
});
