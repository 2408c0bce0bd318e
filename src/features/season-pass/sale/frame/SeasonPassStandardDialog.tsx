/*
 * Fits what a season has to say into the standard overlay: logo and texts go to the overlay's own
 * places, countdown and children share its middle. The optional parts stay away until their props
 * ask for them. The same seasonOverride reaches both logo and timer, so the two speak of one
 * season.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { kDialogTitleAnimationDelay } from '@/ui/animation/rewardTimings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { HighlightText } from '@/ui/controls/HighlightText';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { SeasonPassRemainingTimer } from '../../notices/SeasonPassRemainingTimer';
import { SeasonPassLogoHeader } from '../../slots';

interface SeasonPassStandardDialogProps {
  /** The season's logo. */
  showHeader?: boolean | undefined;
  /** In place of the season that runs. */
  seasonOverride?: PersonalDooberEventChallengeModel | undefined;
  title?: string | undefined;
  subtitle?: string | undefined;
  /** Marked parts of these two stand out. */
  subtext?: string | undefined;
  message?: string | undefined;
  showCountdown?: boolean | undefined;
  /** Without it the player leaves through the button alone. */
  showClose?: boolean | undefined;
  onClosePress?: (() => unknown) | undefined;
  /**
   * Rules the main button: without it ctaText and onCTAPress have no effect.
   */
  showCTA?: boolean | undefined;
  ctaText?: string | undefined;
  onCTAPress?: (() => unknown) | undefined;
  /** The text of a second button, below the first. */
  secondaryText?: string | undefined;
  onSecondaryPress?: (() => unknown) | undefined;
  children?: ReactNode;
}

/**
 * A missing or empty text is passed on as it is, so that no empty highlight is built for it.
 */
const marked = (text: string | undefined) => text && <HighlightText>{text}</HighlightText>;

/** A whole screen for something about a season. */
export const SeasonPassStandardDialog = (props: SeasonPassStandardDialogProps) => {
  const { children, seasonOverride, showCountdown, showCTA = false, subtitle, title } = props;
  // forceFlow is the reverse of showClose, so leaving the prop out forces the flow. A main button
  // without a text of its own gets the general one. The close and main handlers are wrapped: they
  // receive no arguments, and a missing one makes the press do nothing. The second handler is
  // handed over directly, or null in its place.
  return (
    <StandardOverlay
      forceFlow={!props.showClose}
      logoContent={props.showHeader && <SeasonPassLogoHeader seasonOverride={seasonOverride} style={styles.logo} />}
      onClosePress={() => props.onClosePress?.()}
      title={title}
      subtitle={subtitle}
      subtext={marked(props.subtext)}
      message={marked(props.message)}
      middleContent={
        <View style={styles.middle}>
          {showCountdown && (
            <ZoomInView animationConfig={countdownEntry}>
              <View style={styles.countdown}>
                <SeasonPassRemainingTimer seasonOverride={seasonOverride} textStyle={styles.time} />
              </View>
            </ZoomInView>
          )}
          {children}
        </View>
      }
      animationOverrides={entries}
      buttonText={showCTA && (props.ctaText ?? loc('overlay_ftue_great'))}
      onPress={showCTA ? () => props.onCTAPress?.() : null}
      secondaryButtonText={props.secondaryText}
      onPressSecondary={props.onSecondaryPress ?? null}
    />
  );
};

/**
 * Made once outside the component, so the overlay gets the same array at every render.
 */
const entries = [kMiddleContentStandardScaleAnimation];
/**
 * Waits as long as the title does before the countdown zooms in.
 */
const countdownEntry = { delay: kDialogTitleAnimationDelay, duration: 400 };

const styles = StyleSheet.create({
  logo: { width: 265, height: 80 },
  middle: { alignItems: 'center' },
  countdown: { justifyContent: 'center', height: 21, marginTop: 5 },
  time: { fontFamily: FontNames.museo500, fontSize: 17, color: NeutralColors.white },
});
