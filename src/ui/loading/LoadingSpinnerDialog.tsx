import { StyleSheet } from 'react-native';
import { OverlaySafeArea } from '../overlay/OverlaySafeArea';
import { StandardOverlayAnimation } from '../overlay/StandardOverlayAnimation';
import { LoadingSpinner, type LoadingSpinnerProps } from './LoadingSpinner';

/** The spinner alone over a dimmed screen, as a dialog's content. */
export const LoadingSpinnerDialog = (props: LoadingSpinnerProps) => (
  <OverlaySafeArea>
    <StandardOverlayAnimation style={styles.page}>
      <LoadingSpinner {...props} />
    </StandardOverlayAnimation>
  </OverlaySafeArea>
);

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
