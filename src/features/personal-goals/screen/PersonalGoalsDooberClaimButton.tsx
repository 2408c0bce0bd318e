/*
 * Wraps a small claim button in a pulse that is driven by an event instead of a prop. The wrapper
 * is given the event's key, and the button's mount effect emits that same event once interactions
 * are over. Both have to name the same event, or the pulse is never started from here.
 */
import { StyleSheet } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PglColors } from '../featureColours';

interface PersonalGoalsDooberClaimButtonProps {
  /**
   * Goes to the button as its onPress. The return type lets a handler be async.
   */
  buttonPressed: () => unknown;
}

const startPulse = () =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.PulsingAnimationPglDooberClaim, {
    shouldStartAnimation: true,
  });

/** Opens the box that a full bar has brought. It pulses as long as it is there. */
export function PersonalGoalsDooberClaimButton({ buttonPressed }: PersonalGoalsDooberClaimButtonProps) {
  // Emitted from an effect and not while rendering, because the wrapper has to be mounted before
  // it can hear the event.
  useMountEffect(() => InteractionManager.runAfterInteractions(startPulse));
  return (
    <PulseAnimationWrapper
      eventKey={AppEvents.PulsingAnimationPglDooberClaim}
      pulseColor={PglColors.radialProgressTint}
      pulseDistanceScaleX={1.3}
      pulseDistanceScaleY={1.6}
    >
      <StandardGradientButton
        height={28}
        minWidth={68}
        maxWidth={116}
        shadowHeight={3}
        paddingHorizontal={12}
        buttonStyle={colours}
        onPress={buttonPressed}
      >
        <StandardButtonText style={styles.label}>{loc('pgl_cell_claim')}</StandardButtonText>
      </StandardGradientButton>
    </PulseAnimationWrapper>
  );
}

/**
 * Has to stand above the styles, which read fontColor while the module loads. The upper gradient
 * colour is derived from the lower one, so a new tint changes both.
 */
const colours = {
  fontColor: NeutralColors.quillInk,
  gradientTopColor: shadeColor(PglColors.radialProgressTint, 12),
  gradientBottomColor: PglColors.radialProgressTint,
  shadowColor: PglColors.buttonUnderlay,
};

const styles = StyleSheet.create({
  label: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18, color: colours.fontColor },
});
