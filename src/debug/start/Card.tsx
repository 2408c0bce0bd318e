import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { boxShadows, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';

export const Card = ({ title, note, children }: { title: string; note?: string; children?: ReactNode }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    {note && <Text style={styles.note}>{note}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    padding: spacing.cellSide,
    gap: 6,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  title: { ...Fonts.label4, color: NeutralColors.quillInk },
  note: { ...Fonts.label2, color: NeutralColors.slate },
});
