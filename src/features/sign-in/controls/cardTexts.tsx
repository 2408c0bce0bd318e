import { Children } from 'react';
import { StyleSheet } from 'react-native';
import { HighlightText, type HighlightTextProps } from '@/ui/controls/HighlightText';
import { useAnnouncement } from '@/ui/platform/announce';
import { AccentColors, FontNames, Fonts, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** What a card asks of the player. */
export const CardQuestion = (props: HighlightTextProps) => (
  <HighlightText
    adjustsFontSizeToFit
    textBreakStrategy="balanced"
    {...props}
    baseTextStyle={[styles.question, props.baseTextStyle]}
  />
);

/** A line beside the main thing. */
export const CardNote = (props: HighlightTextProps) => (
  <HighlightText
    adjustsFontSizeToFit
    textBreakStrategy="balanced"
    touchTextStyle={styles.link}
    {...props}
    baseTextStyle={[styles.note, props.baseTextStyle]}
  />
);

/** What is wrong, and in its link what else the player can do. */
export function CardError(props: HighlightTextProps) {
  useAnnouncement(Children.toArray(props.children).join(''));
  return (
    <HighlightText
      adjustsFontSizeToFit
      textBreakStrategy="balanced"
      {...props}
      baseTextStyle={[styles.error, props.baseTextStyle]}
    />
  );
}

const styles = StyleSheet.create({
  question: { ...Fonts.body, lineHeight: 24, color: NeutralColors.quillInk, textAlign: 'center' },
  note: { ...Fonts.label2, color: NeutralColors.slate, textAlign: 'center' },
  link: { fontFamily: FontNames.museo700, color: PrimaryColors.denim, textDecorationLine: 'underline' },
  error: { ...Fonts.label2, fontFamily: FontNames.museo500, color: AccentColors.scarlet, textAlign: 'center' },
});
