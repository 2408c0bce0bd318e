/*
 * Lays out one row of settings and handles no touches itself. A touchable around it, such as the
 * one in SettingsCell, tells it through `isPressed` when to change its colours, and the control at
 * the end comes in as `children`. Whether `details` is given decides the height of the row and the
 * weight of the title.
 */
import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { FittingText } from '../platform/FittingText';
import { FontNames, MainColors, NeutralColors, semantic, SettingsColors } from '../theme/tokens';

export interface SettingsRowTexts {
  readonly title: string;
  /** A second line. */
  readonly details?: string | undefined;
  /**
   * Spread after the row's own `numberOfLines`, so it can change that; its `style` is merged last
   * and wins even while pressed.
   */
  readonly detailsProps?: TextProps | undefined;
  /** A white sign, which takes on the colour of settings. */
  readonly sign?: ImageSourcePropType | undefined;
  /** A picture in its own colours, in place of the sign. */
  readonly picture?: ImageSourcePropType | undefined;
  /** What cannot be undone is red. */
  readonly isWarning?: boolean | undefined;
}

interface SettingsRowProps extends SettingsRowTexts {
  /**
   * Takes away the card's background, so that the underlay of the touchable shows through, and
   * turns the texts white to be read on it.
   */
  readonly isPressed?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  /**
   * Reaches the title but not the details, and wins over the warning and pressed colours.
   */
  readonly textStyle?: StyleProp<TextStyle>;
  /** What stands at its end. */
  readonly children?: ReactNode;
}

/** How all rows of settings are laid out: a sign, what it is about, and at the end what the player can do. */
export function SettingsRow({
  title,
  details,
  detailsProps,
  sign,
  picture,
  isWarning = false,
  isPressed = false,
  style,
  textStyle,
  children,
}: SettingsRowProps) {
  // Placed after the warning style, so a red title turns white too while pressed. It is `false` at
  // rest, which a style array ignores.
  const pressed = isPressed && styles.pressed;
  return (
    <View style={[styles.row, details !== undefined && styles.high, !isPressed && styles.card, style]}>
      {picture !== undefined && (
        <Image source={picture} resizeMode="contain" style={[styles.picture, isPressed && styles.lit]} />
      )}
      {sign !== undefined && (
        <View style={[styles.ground, styles.signGround, isWarning && styles.warningGround]}>
          <Image source={sign} style={{ tintColor: isWarning ? SettingsColors.warning : SettingsColors.sign }} />
        </View>
      )}
      <View style={styles.texts}>
        <FittingText
          numberOfLines={3}
          minimumFontScale={0.85}
          style={[styles.title, details !== undefined && styles.bold, isWarning && styles.warning, pressed, textStyle]}
        >
          {title}
        </FittingText>
        {details !== undefined && (
          <FittingText numberOfLines={2} {...detailsProps} style={[styles.details, pressed, detailsProps?.style]}>
            {details}
          </FittingText>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * Titles beside a sign or picture start at 14 + 34 + 12 = 60, the left margin of the line in
 * SettingsSectionDivider; change the padding, the width or the gap here and that margin must
 * follow. The heights are minimums: a title of three lines needs 3 * 21 + 2 * 4 = 71 and makes the
 * row grow beyond 52.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 4,
  },
  high: { minHeight: 68, paddingVertical: 8 },
  card: { backgroundColor: MainColors.cardBackground },
  ground: { width: 34, height: 34, borderRadius: 10 },
  picture: { width: 34, height: 34, borderRadius: 17 },
  lit: { backgroundColor: NeutralColors.white },
  signGround: { alignItems: 'center', justifyContent: 'center', backgroundColor: SettingsColors.signGround },
  warningGround: { backgroundColor: SettingsColors.warningGround },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo500, fontSize: 17, lineHeight: 21, color: semantic.text },
  bold: { fontFamily: FontNames.museo700 },
  warning: { color: SettingsColors.warning },
  details: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: semantic.quietText },
  pressed: { color: NeutralColors.white },
});
