/*
 * Draws a titled card whose children sit in a wrapping row, and the single entries of that row.
 * `States` gives the card and `State` puts a caption under one control, but children may also
 * stand in the card without a `State`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';

/**
 * With `background` set, the card colour is replaced and the title turns white to stay readable on
 * it.
 */
interface StatesProps {
  title: string;
  /** Behind what is shown, for controls that lie on colour. */
  background?: string;
  children: ReactNode;
}

/** One control on a card of its own, its states side by side. */
export const States = ({ title, background, children }: StatesProps) => (
  <View style={[styles.card, background !== undefined && { backgroundColor: background }]}>
    <Text style={[styles.title, background !== undefined && styles.titleOnColour]}>{title.toUpperCase()}</Text>
    <View style={styles.states}>{children}</View>
  </View>
);

interface StateProps {
  /**
   * Left out, no caption is drawn. The check is against `undefined`, so other strings all count as
   * a name.
   */
  name?: string;
  /**
   * Applied after the default style and so able to override it, for example to give a button a
   * fixed width.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const State = ({ name, style, children }: StateProps) => (
  <View style={[styles.state, style]}>
    {children}
    {name !== undefined && (
      <FittingText numberOfLines={2} style={styles.name}>
        {name}
      </FittingText>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginBottom: spacing.cardGap,
    padding: spacing.cellSide,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: '0 3px 0 #E0D3C4',
  },
  title: { ...Fonts.label6, fontFamily: Fonts.label4.fontFamily, letterSpacing: 0.9, color: NeutralColors.slate },
  titleOnColour: { color: NeutralColors.white },
  states: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.cellSide, marginTop: 12 },
  state: { alignItems: 'center', gap: 10, maxWidth: '100%' },
  name: { ...Fonts.label6, color: NeutralColors.slateFeather },
});
