import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OverlaySafeArea } from '../overlay/OverlaySafeArea';
import { StandardOverlayAnimation } from '../overlay/StandardOverlayAnimation';
import { LateWayOut } from './WayOut';
import { LoadingSpinner, type LoadingSpinnerProps } from './LoadingSpinner';

interface LoadingSpinnerDialogProps extends LoadingSpinnerProps {
  /** In place of the one that comes after a while. */
  wayOut?: ReactNode;
}

/** The spinner alone over a dimmed screen, as a dialog's content. */
export const LoadingSpinnerDialog = ({ wayOut = <LateWayOut />, ...props }: LoadingSpinnerDialogProps) => (
  <OverlaySafeArea>
    <StandardOverlayAnimation style={styles.page}>
      <LoadingSpinner {...props} />
    </StandardOverlayAnimation>
    {wayOut}
  </OverlaySafeArea>
);

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
