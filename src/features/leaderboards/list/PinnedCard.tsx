/*
 * Lays a card with the player's own row over the list, at the top or the bottom, without taking
 * room from the list.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { LeaderboardRowColors } from '../featureColours';
import { kPinnedHeight } from './rankedItems';
import { kListWidth } from './RankedList';

interface PinnedCardProps {
  /**
   * Also the name of the style that places the card, so a new side needs a style of that name.
   */
  side: 'above' | 'below';
  children: ReactNode;
}

/** The tab that is open rises out of the bar below the board. */
export const kAboveTabs = 29;

/** The own row over the board of a tab. */
export const PinnedCard = ({ children, side }: PinnedCardProps) => (
  <View style={[styles.room, styles[side]]}>
    <Gradient colors={LeaderboardRowColors.pinned} style={styles.card}>
      {children}
    </Gradient>
  </View>
);

/**
 * With `box-none` the wrapper itself takes no touches: those beside the card reach the list
 * beneath, while the card still gets its own.
 */
const styles = StyleSheet.create({
  room: { position: 'absolute', right: 8, left: 8, alignItems: 'center', pointerEvents: 'box-none' },
  above: { top: 4 },
  below: { bottom: kAboveTabs },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '100%',
    maxWidth: kListWidth,
    height: kPinnedHeight,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: 18,
    boxShadow: `0 4px 0 ${LeaderboardRowColors.pinnedBack}, 0 10px 22px rgba(44,33,70,0.34), inset 0 2px 0 ${LeaderboardRowColors.light}`,
  },
});
