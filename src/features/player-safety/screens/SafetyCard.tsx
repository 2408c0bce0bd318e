/*
 * Draws a card around the rows it is given, with an optional heading above them. The outer style
 * sets the distance to what is above, and an inner view clips the contents to the rounded corners.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, radii, semantic } from '@/ui/theme/tokens';

interface SafetyCardProps {
  readonly title?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** A card of rows. */
export const SafetyCard = observer(function SafetyCard({ title, style, children }: SafetyCardProps) {
  // The caller's style comes last and so wins over the card's own. Only an undefined title leaves
  // the heading out; an empty one would still take up its room.
  return (
    <Card style={[styles.card, style]}>
      <View style={styles.rows}>
        {title !== undefined && (
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </FittingText>
        )}
        {children}
      </View>
    </Card>
  );
});

/**
 * No padding on the card, so rows reach its edges and bring their own. `PlayerSafetyScreen` counts
 * on the top margin of 14 for its overlap.
 */
const styles = StyleSheet.create({
  card: { marginTop: 14, padding: 0 },
  /** A pressed row keeps to the card's corners. */
  rows: { borderRadius: radii.card, overflow: 'hidden' },
  title: {
    paddingTop: 13,
    paddingHorizontal: 16,
    paddingBottom: 5,
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 22,
    color: semantic.text,
  },
});
