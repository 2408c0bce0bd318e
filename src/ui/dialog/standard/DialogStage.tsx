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
  // The stage of a scrolling card fills the whole screen, so that it is higher in points of its own.
  const scale = canScroll ? kScale : 1;
  const bars = Math.max(hasInventoryBar ? inventoryBarHeight() : 0, ScreenSize.topBarHeight()) / scale;
  const above = artOverlap + kEdge;
  const below = kEdge + ScreenSize.bottomBarHeight() / scale;
  const fit = canScroll ? 1 : Math.min(1, (height - bars) / (above + cardHeight + below));
  return (
    <DialogResizeContainer
      fit={fit}
      style={canScroll ? styles.scaledScreen : styles.screen}
      testID={QaAutomationLabels.AccessibilityLabelStandardDialog}
    >
      <View style={[styles.room, { minHeight: above + bars }]} />
      <View
        pointerEvents="box-none"
        style={canScroll && styles.scrolling}
        onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
      <View style={[styles.room, { minHeight: below }]} />
    </DialogResizeContainer>
  );
});

const styles = StyleSheet.create({
  screen: { height: '100%' },
  scaledScreen: {
    position: 'absolute',
    top: `${50 - 50 / kScale}%`,
    right: 0,
    left: 0,
    height: `${100 / kScale}%`,
  },
  scrolling: { flexShrink: 1 },
  room: { flexGrow: 1, pointerEvents: 'none' },
});
