import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainColors, radii, spacing } from '@/ui/theme/tokens';

export const QuickPlayEventsLeaderboardRoundedCellCorner = { Top: 'top', Bottom: 'bottom', None: 'none' } as const;
export type QuickPlayEventsLeaderboardRoundedCellCorner =
  (typeof QuickPlayEventsLeaderboardRoundedCellCorner)[keyof typeof QuickPlayEventsLeaderboardRoundedCellCorner];

interface QuickPlayEventsLeaderboardRoundedCellProps {
  roundCorners: QuickPlayEventsLeaderboardRoundedCellCorner;
  children: ReactNode;
}

/** A row's piece of the card that all of them lie on. */
export const QuickPlayEventsLeaderboardRoundedCell = ({
  children,
  roundCorners,
}: QuickPlayEventsLeaderboardRoundedCellProps) => <View style={[styles.piece, styles[roundCorners]]}>{children}</View>;

const radius = radii.card;

const styles = StyleSheet.create({
  piece: {
    marginHorizontal: spacing.listSide,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: MainColors.cellDivider,
    backgroundColor: MainColors.cardBackground,
    overflow: 'hidden',
  },
  top: { borderTopWidth: 0, borderTopLeftRadius: radius, borderTopRightRadius: radius },
  bottom: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  none: {},
});
