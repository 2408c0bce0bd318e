import { StyleSheet } from 'react-native';
import { FadeInView } from '../../animation/fadeViews';
import { kDialogButtonAnimationDelay, kDialogFadeAnimationDuration } from '../../animation/rewardTimings';
import { FontNames, NeutralColors } from '../../theme/tokens';
import { OverlayButton, type OverlayButtonProps } from './OverlayButton';
import type { OverlayEntry } from './OverlayContentHeaderTitleOnly';

const kEntry: OverlayEntry = {
  delay: kDialogButtonAnimationDelay,
  duration: kDialogFadeAnimationDuration,
  toValue: 1,
};

interface OverlayContentButtonsOneProps {
  /** Its styles are added to the usual ones. */
  buttonProps: OverlayButtonProps;
  animationConfig?: OverlayEntry;
}

/** The button at the lower end of a reward's overlay, fading in once the reward was seen. */
export const OverlayContentButtonsOne = ({ buttonProps, animationConfig }: OverlayContentButtonsOneProps) => (
  <FadeInView isActive animationConfig={{ ...kEntry, ...animationConfig }}>
    <OverlayButton
      {...buttonProps}
      buttonStyle={[styles.bottom, buttonProps.buttonStyle]}
      buttonTextStyle={[styles.text, buttonProps.buttonTextStyle]}
    />
  </FadeInView>
);

interface OverlayContentButtonsTwoProps {
  /** A style given here replaces the usual one, and with it the button's distance from what is below. */
  buttonTopProps?: OverlayButtonProps;
  buttonBottomProps?: OverlayButtonProps;
  animationConfig?: OverlayEntry;
}

/** The same with two buttons. */
export const OverlayContentButtonsTwo = ({
  buttonTopProps,
  buttonBottomProps,
  animationConfig,
}: OverlayContentButtonsTwoProps) => (
  <FadeInView isActive animationConfig={{ ...kEntry, ...animationConfig }}>
    <OverlayButton buttonTextStyle={styles.text} buttonStyle={styles.top} {...buttonTopProps} />
    <OverlayButton buttonTextStyle={styles.text} buttonStyle={styles.bottom} {...buttonBottomProps} />
  </FadeInView>
);

const styles = StyleSheet.create({
  text: { fontFamily: FontNames.museo500, fontSize: 22, textAlign: 'center', color: NeutralColors.white },
  top: { marginTop: 0, marginBottom: 20 },
  bottom: { marginTop: 0, marginBottom: 70 },
});
