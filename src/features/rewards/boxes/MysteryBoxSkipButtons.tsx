/*
 * Stacks a primary button for the next step above a text button that skips the rest. The skip
 * button is mounted even when it may not be used: it then turns transparent and takes no touches,
 * but keeps its height, so the primary button does not jump when skipping becomes possible or
 * ends.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { semantic } from '@/ui/theme/tokens';

interface MysteryBoxSkipButtonsProps {
  onNext: () => unknown;
  /**
   * It can't be called by touch while shouldRenderSkipAll is false, since the wrapper then has
   * pointerEvents 'none'.
   */
  onSkipAll: () => unknown;
  /** Otherwise its place stays empty. */
  shouldRenderSkipAll: boolean;
}

/** To the next reward, or past all of them. */
export const MysteryBoxSkipButtons = ({ onNext, onSkipAll, shouldRenderSkipAll }: MysteryBoxSkipButtonsProps) => (
  <View style={styles.buttons}>
    <OverlayPrimaryButton keepOpenOnPress debounceDuration={300} text={loc('mystery_box_next')} onPress={onNext} />
    <View style={!shouldRenderSkipAll && styles.hidden}>
      <OverlayTextButton
        keepOpenOnPress
        text={loc('mystery_box_skip_all')}
        textProps={{ style: styles.skip }}
        onPress={onSkipAll}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  buttons: { gap: 8, paddingBottom: 20 },
  hidden: { opacity: 0, pointerEvents: 'none' },
  skip: { textDecorationLine: 'none', color: semantic.textOnVelvet },
});
