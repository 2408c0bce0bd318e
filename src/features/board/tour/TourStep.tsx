import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useDismissAtEnd } from '../dialogs/useDismissAtEnd';

interface TourStepProps {
  /** Runs before a tap closes the step. */
  onPress?: () => unknown;
  /** Something covers the board, which feels no touches then. */
  isBoardCovered?: boolean | undefined;
  /** Dimmed parts of the board: a tap there does nothing but close the step. */
  dimmed?: readonly BoardPositionProps[] | undefined;
  onLayout?: ViewProps['onLayout'];
  /** Placed over the board. It takes no touches. */
  children?: ReactNode;
}

/**
 * What all steps of the tour share: they end with the game, and a tap anywhere goes on. The board feels it too, so that a
 * tile can be taken at once.
 */
export const TourStep = ({ onPress, isBoardCovered = false, dimmed = [], onLayout, children }: TourStepProps) => {
  useEventListener(HybridAppEvents.GameboardTouched, usePressThenDismiss(onPress));
  useDismissAtEnd();
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <View pointerEvents="box-none" style={styles.layer} onLayout={onLayout}>
        {isBoardCovered && <DialogTapToClose style={StyleSheet.absoluteFill} />}
        {dimmed.map((place, index) => (
          <GameboardPositionableContent key={index} {...place}>
            <DialogTapToClose />
          </GameboardPositionableContent>
        ))}
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          {children}
        </View>
      </View>
    </DialogGameboardContainer>
  );
};

const styles = StyleSheet.create({ layer: { width: '100%', height: '100%' } });
