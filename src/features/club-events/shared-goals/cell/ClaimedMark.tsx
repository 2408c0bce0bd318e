/*
 * Shows a check mark and the word for a completed goal, which pop in together where the claim
 * button was; the caller chooses the text colour to suit its ground.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { DoneMark } from '@/features/personal-goals/later';
import { motionTiming } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';

/** In place of the button, once the rewards have landed. */
export const ClaimedMark = observer(function ClaimedMark({ color }: { color: string }) {
  // The zoom wraps mark and text as one, so they grow together. The text is held to one line,
  // since the strip around it has a fixed height.
  return (
    <ZoomInView animationConfig={motionTiming('badgePop')} style={styles.mark}>
      <DoneMark />
      <FittingText numberOfLines={1} style={[styles.text, { color }]}>
        {loc('pgl_cell_completed')}
      </FittingText>
    </ZoomInView>
  );
});

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
});
