import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyleCache } from '@/ui/theme/StyleCache';
import { boxShadows, MainColors, radii, spacing } from '@/ui/theme/tokens';

interface CardRowProps {
  height: number;
  /** The card begins with it, without a header. */
  isFirst?: boolean;
  /** The card ends with it. */
  isLast: boolean;
  /** The card's games wait for the player. */
  isToActOn?: boolean;
  children: ReactNode;
}

/** A row of a card that is too long to be drawn at once. */
export function CardRow({ height, isFirst = false, isLast, isToActOn = false, children }: CardRowProps) {
  const styles = styleCache.getOrCreateStyle(height, isFirst, isLast, isToActOn);
  return (
    <View style={styles.row}>
      <View style={styles.clip}>{children}</View>
    </View>
  );
}

const styleCache = new StyleCache((height: number, isFirst: boolean, isLast: boolean, isToActOn: boolean) => {
  const corners = {
    ...(isFirst && { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card }),
    ...(isLast && { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card }),
  };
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
      borderTopWidth: isFirst ? 0 : 1,
      borderTopColor: MainColors.cellDivider,
      ...corners,
    },
  });
});
