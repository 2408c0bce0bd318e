import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { PrimaryColors } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';
import { kRowHeight } from './rankedItems';

interface LeaderboardRowProps {
  /** The row of the player, or of their club. */
  isOwn?: boolean;
  /** Gets the native view of the row. What stands at its end has a press of its own. */
  onPress?: ((view: unknown) => unknown) | undefined;
  end?: ReactNode;
  children: ReactNode;
}

/** A row of a board: a rank, who has it, and what they have. */
export const LeaderboardRow = ({ children, end, isOwn = false, onPress }: LeaderboardRowProps) => (
  <View style={[styles.row, isOwn && styles.own]}>
    {onPress ? (
      <BetterTouchableHighlight
        accessibilityRole="button"
        underlayColor={PrimaryColors.denim + HexOpacity(0.16)}
        onPress={event => onPress(event?.nativeEvent.target)}
        style={styles.touchable}
      >
        <View style={styles.content}>{children}</View>
      </BetterTouchableHighlight>
    ) : (
      <View style={styles.content}>{children}</View>
    )}
    {end}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: kRowHeight, paddingRight: 12 },
  touchable: { flex: 1, height: '100%' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 6 },
  own: { backgroundColor: LeaderboardRowColors.own },
});
