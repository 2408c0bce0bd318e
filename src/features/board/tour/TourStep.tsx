import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';

interface TourStepProps {
  /** Runs before a tap closes the step. */
  onPress?: () => unknown;
  onLayout?: ViewProps['onLayout'];
  /** Placed over the board. It takes no touches. */
  children?: ReactNode;
}

/** What all steps of the tour share: a tap anywhere goes on. */
export const TourStep = ({ onPress, onLayout, children }: TourStepProps) => (
  <DialogGameboardContainer>
    <DialogBackButtonHandler />
    <View style={styles.layer} onLayout={onLayout}>
      <DialogTapToClose {...(onPress && { onPress })} style={StyleSheet.absoluteFill} />
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </View>
  </DialogGameboardContainer>
);

const styles = StyleSheet.create({ layer: { width: '100%', height: '100%' } });
