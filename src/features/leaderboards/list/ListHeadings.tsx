/*
 * Draws the line of column labels for a board, as wide at most as the list itself so that both
 * stay in line on wide screens.
 */
import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { kListWidth } from './RankedList';

interface ListHeadingsProps {
  rank: string;
  /** Over the players' pictures. */
  player?: string | undefined;
  /**
   * Left out altogether when undefined, unlike `player`, whose empty label still fills the middle
   * and pushes these two to the end. The texts serve as keys, so `points` and `reward` must
   * differ.
   */
  points?: string | undefined;
  reward?: string | undefined;
}

/** What the columns of a board say. */
export const ListHeadings = ({ player = '', points, rank, reward }: ListHeadingsProps) => (
  <View style={styles.header}>
    <FittingText numberOfLines={1} style={[styles.label, styles.rank]}>
      {rank}
    </FittingText>
    <FittingText numberOfLines={1} style={[styles.label, styles.player]}>
      {player}
    </FittingText>
    {[points, reward].map(
      text =>
        text && (
          <FittingText key={text} numberOfLines={1} style={styles.label}>
            {text}
          </FittingText>
        ),
    )}
  </View>
);

/**
 * `rank` has a fixed width, so the labels after it begin at the same place however long its text
 * is.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    width: '100%',
    maxWidth: kListWidth,
    alignSelf: 'center',
    height: 32,
    paddingLeft: 18,
    paddingRight: 24,
  },
  label: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  rank: { width: 40, textAlign: 'center' },
  player: { flex: 1 },
});
