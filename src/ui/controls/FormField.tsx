/*
 * Arranges a form field as a column of label, content and reason, with an optional element at its
 * end. It knows nothing of the value: the owner passes the content and decides what is wrong. The
 * reason is announced as well as shown.
 */
import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAnnouncement } from '../platform/announce';
import { FittingText } from '../platform/FittingText';
import { DividerColors, FieldColors, FontNames, semantic } from '../theme/tokens';

interface FormFieldProps {
  /** What the field is about, above its content. */
  readonly label?: string | undefined;
  /** What is wrong, below its content. */
  readonly reason?: string | undefined;
  /**
   * Colours the label, the ground and the bottom line. It does not depend on `reason`, which shows
   * in its own warning colour even when this is false.
   */
  readonly isWrong?: boolean | undefined;
  /**
   * Governs the usual line only: a wrong field draws its thicker one even when this is false.
   */
  readonly includeBottomBorder?: boolean | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
  /** What stands at its end. */
  readonly end?: ReactNode;
}

/** In milliseconds. While the player types on, what is wrong may pass. */
const kTypingPause = 500;

/** How fields of forms are laid out. */
export function FormField({
  label,
  reason,
  isWrong = false,
  includeBottomBorder = true,
  style,
  children,
  end,
}: FormFieldProps) {
  // Called without a reason too, because hooks must run in the same order at each render.
  useAnnouncement(reason, kTypingPause);
  return (
    <View style={[styles.field, includeBottomBorder && styles.border, isWrong && styles.wrong, style]}>
      <View style={styles.texts}>
        {label !== undefined && (
          <FittingText numberOfLines={1} style={[styles.label, isWrong && styles.wrongText]}>
            {label}
          </FittingText>
        )}
        {children}
        {reason !== undefined && (
          <FittingText numberOfLines={3} style={[styles.label, styles.wrongText]}>
            {reason}
          </FittingText>
        )}
      </View>
      {end}
    </View>
  );
}

/** What the player has typed or chosen. */
export const fieldText = {
  fontFamily: FontNames.museo500,
  fontSize: 18,
  lineHeight: 25,
  color: semantic.text,
} as const;

/**
 * One point, rounded to whole pixels so that the line is drawn evenly. At a density of 2.625 it
 * becomes 3 pixels, or about 1.14 points.
 */
const kLine = PixelRatio.roundToNearestPixel(1);

/**
 * `wrong` has to come after `border` in the field's style list, as both set the bottom line. A
 * label, one line of `fieldText` and the padding take 18 + 25 + 22 = 65 points, within the minimum
 * of 72; one line of reason makes it 83, and the field grows.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    flexGrow: 1,
    alignItems: 'center',
    gap: 8,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 11,
  },
  border: { borderBottomWidth: kLine, borderBottomColor: DividerColors.grey },
  wrong: {
    borderBottomWidth: 2,
    borderBottomColor: FieldColors.wrong,
    backgroundColor: FieldColors.wrongGround,
  },
  texts: { flex: 1, minWidth: 0 },
  label: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: semantic.quietText },
  wrongText: { fontFamily: FontNames.museo700, color: FieldColors.wrongText },
});
