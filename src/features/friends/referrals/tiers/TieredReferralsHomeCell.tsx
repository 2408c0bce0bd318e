/*
 * Sets the pressable prizes cell into the list of games, adding only outer margins taken from the
 * list's spacer height and side spacing, so it lines up there.
 */
import { StyleSheet } from 'react-native';
import { GameListConstants } from '@/features/games-list';
import { spacing } from '@/ui/theme/tokens';
import { ClickableTieredReferralsCell } from './ClickableTieredReferralsCell';

/** The prizes among the games. */
const TieredReferralsHomeCell = () => <ClickableTieredReferralsCell style={styles.cell} />;
export default TieredReferralsHomeCell;

const styles = StyleSheet.create({
  cell: { marginTop: GameListConstants.SpacerHeight, marginHorizontal: spacing.listSide },
});
