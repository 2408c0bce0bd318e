import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Rays } from '@/ui/layout/Rays';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { PrimaryColors } from '@/ui/theme/tokens';
import { BadgePicture } from './BadgePicture';
import type { BadgeCompletionDialogProps } from './parts';
import { badgeSparkles } from './badgeSparkles';
import './texts/badgeTexts';

/** In milliseconds. */
const kPause = 500;
const kStage = 250;
const kRays = 190;

/** The player has won a badge. */
export default observer(function BadgeCompletionDialog({ badge, onPress }: BadgeCompletionDialogProps) {
  return (
    <StandardOverlay
      title={badge.name}
      subtext={badge.dialogTexts?.badge_dialog_secondary_text ?? loc('badge_completion_message')}
      middleContent={
        <View style={styles.stage}>
          <View style={styles.rays}>
            <Rays radius={kRays} count={20} colour={PrimaryColors.sunflower} opacity={0.22} />
          </View>
          {!isMotionReduced() && (
            <OverlayElementLottie source={particlesAnimation} delay={kPause} style={styles.light} />
          )}
          <BadgePicture badge={badge} style={styles.badge} />
          {!isMotionReduced() && (
            <OverlayElementLottie loop source={badgeSparkles} delay={kPause} style={styles.light} />
          )}
        </View>
      }
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      buttonText={loc('badge_completion_ok')}
      onPress={onPress}
    />
  );
});

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', width: kStage, height: kStage },
  rays: { position: 'absolute', top: kStage / 2 - kRays, left: kStage / 2 - kRays },
  badge: { width: 150, height: 155 },
  light: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
