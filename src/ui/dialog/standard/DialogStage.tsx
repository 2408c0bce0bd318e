import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { kStandardDialogScalingPercentage as kScale } from '../dialogConstants';
import { inventoryBarHeight } from '../DialogInventoryBar';
import { DialogResizeContainer } from './DialogResizeContainer';
import { QaAutomationLabels } from './QaAutomationLabels';

interface DialogStageProps {
  /** How far art stands over the card's top edge. */
  artOverlap: number;
  hasInventoryBar: boolean;
  /** The card scrolls where the window is too low for it. Any other is drawn smaller there. */
  canScroll: boolean;
  children?: ReactNode;
}

/** Between a high card and the system's bars. */
const kEdge = 8;

/** Puts a card in the middle of the screen, or as far below it as its art and the bars above need. */
export const DialogStage = observer(({ artOverlap, hasInventoryBar, canScroll, children }: DialogStageProps) => {
  const { height } = useWindowDimensions();
  const [cardHeight, setCardHeight] = useState(0);
  const above = artOverlap + kEdge;
  // In points of the screen, while the card has smaller ones of its own on narrow screens.
  const topBar = Math.max(hasInventoryBar ? inventoryBarHeight() : 0, ScreenSize.topBarHeight());
  const room = (height - topBar - ScreenSize.bottomBarHeight()) / kScale;
  const fit = canScroll ? 1 : Math.min(1, room / (above + cardHeight + kEdge));
  const scale = kScale * fit;
  return (
    <DialogResizeContainer
      scale={scale}
      // It fills the whole screen, so that it is higher in points of its own.
      style={[styles.stage, { top: `${50 - 50 / scale}%`, height: `${100 / scale}%` }]}
      testID={QaAutomationLabels.AccessibilityLabelStandardDialog}
    >
      <View style={[styles.room, { minHeight: above + topBar / scale }]} />
      <View
        pointerEvents="box-none"
        style={canScroll && styles.scrolling}
        onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
      <View style={[styles.room, { minHeight: kEdge + ScreenSize.bottomBarHeight() / scale }]} />
    </DialogResizeContainer>
  );
});

const styles = StyleSheet.create({
  stage: { position: 'absolute', right: 0, left: 0 },
  scrolling: { flexShrink: 1 },
  room: { flexGrow: 1, pointerEvents: 'none' },
});
