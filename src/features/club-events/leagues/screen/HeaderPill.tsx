/*
 * An outlined button with one line of text, for the head of the league's page. It knows nothing of
 * tooltips: the header wraps it, and the press goes straight to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';

interface PillProps {
  title: string;
  /** Gets null where a tooltip has passed the press on. */
  onPress: (press: unknown) => unknown;
}

/** A button in the head of the league’s page. */
export const HeaderPill = ({ title, onPress }: PillProps) => (
  <BetterTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.pill}>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.pillText}>
      {title}
    </FittingText>
  </BetterTouchableOpacity>
);

/**
 * The radius is half the minimum height, which makes the ends round. The height is a minimum so
 * that enlarged text can still fit.
 */
const styles = StyleSheet.create({
  pill: {
    justifyContent: 'center',
    minHeight: 30,
    paddingHorizontal: 10,
    borderWidth: 1.5,
    borderRadius: 15,
    borderColor: LeagueColors.buttonEdge,
  },
  pillText: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
