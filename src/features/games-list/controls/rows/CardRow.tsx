import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyleCache } from '@/ui/theme/StyleCache';
import { boxShadows, MainColors, radii, spacing } from '@/ui/theme/tokens';

interface CardRowProps {
  height: number;
  /** The card ends with it. */
  isLast: boolean;
  /** The card's games wait for the player. */
  isToActOn?: boolean;
  children: ReactNode;
}

/** A row of a card that is too long to be drawn at once. */
export function CardRow({ height, isLast, isToActOn = false, children }: CardRowProps) {
  const styles = styleCache.getOrCreateStyle(height, isLast, isToActOn);
  return (
    <View style={styles.row}>
      <View style={styles.clip}>{children}</View>
    </View>
  );
}

const styleCache = new StyleCache((height: number, isLast: boolean, isToActOn: boolean) => {
  const corners = isLast && { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card };
  return StyleSheet.create({
    row: {
      height,
      marginHorizontal: spacing.listSide,
      backgroundColor: MainColors.cardBackground,
      ...corners,
      ...(isLast && { boxShadow: isToActOn ? boxShadows.cardToActOn : boxShadows.card }),
    },
    clip: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      overflow: 'hidden',
      borderTopWidth: 1,
      borderTopColor: MainColors.cellDivider,
      ...corners,
    },
  });
});
