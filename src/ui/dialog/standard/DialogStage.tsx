import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { inventoryBarHeight } from '../DialogInventoryBar';
import { DialogResizeContainer } from './DialogResizeContainer';
import { QaAutomationLabels } from './QaAutomationLabels';

interface DialogStageProps {
  /** How far art stands over the card's top edge. */
  artOverlap: number;
  hasInventoryBar: boolean;
  children?: ReactNode;
}

/** Between a high card and the system's bars. */
const kEdge = 8;

/** Puts a card in the middle of the screen, or as far below it as its art and the bars above need. */
export const DialogStage = observer(({ artOverlap, hasInventoryBar, children }: DialogStageProps) => {
  const above = hasInventoryBar ? inventoryBarHeight() : 0;
  const minHeight = artOverlap + kEdge + Math.max(above, ScreenSize.topBarHeight());
  return (
    <DialogResizeContainer
      style={styles.screen}
      accessibilityLabel={QaAutomationLabels.AccessibilityLabelStandardDialog}
    >
      <View style={[styles.room, { minHeight }]} />
      {children}
      <View style={[styles.room, { minHeight: kEdge + ScreenSize.bottomBarHeight() }]} />
    </DialogResizeContainer>
  );
});

const styles = StyleSheet.create({
  screen: { height: '100%' },
  room: { flexGrow: 1, pointerEvents: 'none' },
});
