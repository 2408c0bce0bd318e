import { StyleSheet } from 'react-native';
import { PrimaryColors } from '@/ui/theme/tokens';

/** News and results above the games that wait: two lines of one card, whose pictures and texts stand below each other. */
export const quietLine = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12, paddingRight: 16 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 54 },
});

/** The colour of the arrow at its end. */
export const kQuietArrow = PrimaryColors.denim;
