import { StyleSheet } from 'react-native';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';

/** Above the cell, and the cell itself. */
const [kGap, kCell] = [12, 128];
export const kEditionCellHeight = kGap + kCell;

/** The cells on the games list that lead to another edition. */
export const cellStyles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kCell,
    marginTop: kGap,
    marginHorizontal: spacing.listSide,
    borderRadius: radii.card,
    overflow: 'hidden',
  },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  logo: { width: 104, height: 104, marginLeft: 8 },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: 10 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.white },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
});
