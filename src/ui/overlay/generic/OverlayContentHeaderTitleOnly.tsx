import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { kDialogTitleAnimationDelay, kDialogZoomAnimationDuration } from '../../animation/rewardTimings';
import type { TransitionTiming } from '../../animation/useTransition';
import { ZoomInView } from '../../animation/ZoomInView';
import { FontNames, NeutralColors } from '../../theme/tokens';

/** When and how a part of an overlay comes in, and where it ends: 1 is its full size, or fully shown. */
export interface OverlayEntry extends TransitionTiming {
  readonly toValue?: number | undefined;
}

export const kOverlayTitleEntry: OverlayEntry = {
  delay: kDialogTitleAnimationDelay,
  duration: kDialogZoomAnimationDuration,
  toValue: 1,
};

export interface OverlayContentHeaderTitleOnlyProps {
  titleText: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Changes only what it names. */
  animationConfig?: OverlayEntry;
}

/** A title that grows in at the top of an overlay. */
export const OverlayContentHeaderTitleOnly = ({
  titleText,
  titleStyle,
  animationConfig,
}: OverlayContentHeaderTitleOnlyProps) => (
  <ZoomInView animationConfig={{ ...kOverlayTitleEntry, ...animationConfig }} style={styles.header}>
    <Text style={[styles.title, titleStyle]}>{titleText}</Text>
  </ZoomInView>
);

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start' },
  title: {
    width: '100%',
    marginTop: 64,
    fontFamily: FontNames.museo700,
    fontSize: 30,
    textAlign: 'center',
    color: NeutralColors.white,
  },
});
