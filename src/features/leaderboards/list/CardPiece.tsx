/*
 * Draws one row's slice of a card, so that slices stacked without gaps look like a single surface.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainColors, radii, spacing } from '@/ui/theme/tokens';

interface CardPieceProps {
  isFirst: boolean;
  isLast: boolean;
  children: ReactNode;
}

/** A row's piece of the card that all of them lie on. */
export const CardPiece = ({ children, isFirst, isLast }: CardPieceProps) => (
  <View style={[styles.piece, isFirst && styles.first, isLast && styles.last]}>{children}</View>
);

const radius = radii.card;

/**
 * Later styles win, so `first` removes the divider that `piece` draws. A lone row gets both
 * `first` and `last` and is rounded at all four corners.
 */
const styles = StyleSheet.create({
  piece: {
    marginHorizontal: spacing.listSide,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: MainColors.cellDivider,
    backgroundColor: MainColors.cardBackground,
    overflow: 'hidden',
  },
  first: { borderTopWidth: 0, borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
});
