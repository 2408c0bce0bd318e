/*
 * Supplies the look of the white button: `paleButton` gives the colours and leaves the shadow to
 * the card, while `LabelWithIcon` draws the content in the matching blue.
 */
import { Image, StyleSheet } from 'react-native';
import type { Picture } from '@/assets/Picture';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { AfterTurnColors } from '../featureColours';

/** On coloured cards the button is white. */
export const paleButton = (shadowColor: string) => ({
  fontColor: PrimaryColors.denim,
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: AfterTurnColors.buttonBottom,
  shadowColor,
});

interface LabelWithIconProps {
  readonly icon: Picture;
  readonly children: string;
}

/** What a white button says, with a sign before it. */
export const LabelWithIcon = ({ icon, children }: LabelWithIconProps) => (
  <>
    <Image source={icon} style={styles.icon} />
    <FittingText numberOfLines={1} minimumFontScale={0.2} style={styles.label}>
      {children}
    </FittingText>
  </>
);

/**
 * Icon, gap and label take at most 15 + 3 + 66 = 84 points. A longer translation has to shrink
 * within its 66, as it has one line.
 */
const styles = StyleSheet.create({
  icon: { width: 15, height: 15, marginRight: 3 },
  label: { maxWidth: 66, fontFamily: FontNames.museo500, fontSize: 14, color: PrimaryColors.denim },
});
