/*
 * Shows the board as a list of clubs with zone lines between them. A `LeagueRows` made for this
 * list follows the stores and supplies the items, their places and the index of the player's club.
 * While it loads, a loading page stands in; `Board` mounts afterwards, so it can choose its first
 * position from finished rows.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { smoothList } from '@/ui/layout/smoothList';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { spacing } from '@/ui/theme/tokens';
import { GuildsLeaderboardCell } from './GuildsLeaderboardCell';
import { isRow, kTopSpace, type LeagueItem, LeagueRows } from './LeagueRows';
import { useOwnClubInSight } from './useOwnClubInSight';
import { ZoneLine } from './ZoneLine';

/**
 * Wider screens centre the board at this width.
 */
const kBoardWidth = 560;
/** Home's tabs rise over the end of the list. */
const kBelow = 44;
/** Rows above the player's club where the board opens there. */
const kRowsAbove = 3;

/**
 * A zone line serves as its own key, so each kind may stand in the list just once.
 */
const keyOf = (item: LeagueItem): string => (isRow(item) ? item.guild.guildId : item);

/** The clubs that play with the player's own. */
export const GuildsLeaderboardList = observer(function GuildsLeaderboardList() {
  // The initialiser makes the rows once per mounted list; a plain `new` here would make them again
  // with each render.
  const [rows] = useState(() => new LeagueRows());
  // `follow` returns the function that stops it, and the effect hands that to React for the
  // unmount.
  useEffect(() => rows.follow(), [rows]);
  return rows.isLoading ? <LoadingPage /> : <Board rows={rows} />;
});

const Board = observer(function Board({ rows }: { rows: LeagueRows }) {
  const { items, ownIndex, places } = rows;
  // Fixed at mount, so later changes in rank do not move the start. Once the scroll animation has
  // been seen, a club at index 10 opens the list at 7, and one at index 2 at 0. Before that it
  // opens at the top.
  const [firstIndex] = useState(() => {
    const { leaderboardScrollAnimationSeen } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
    return leaderboardScrollAnimationSeen ? Math.max(0, ownIndex - kRowsAbove) : 0;
  });
  // Ref and handlers belong together and must go to the same list.
  const { list, onLayout, onScroll } = useOwnClubInSight(rows);
  return (
    <FlatList
      {...smoothList}
      ref={list}
      data={items}
      keyExtractor={keyOf}
      getItemLayout={(_, index) => ({ ...(places[index] ?? { length: 0, offset: 0 }), index })}
      initialScrollIndex={firstIndex}
      renderItem={({ index, item }) => {
        // The first and last item round the board's corners, and a lone item gets both. A row
        // right below a zone line has no divider. The known places let `FlatList` start at an
        // index it has not measured.
        const corners = [index === 0 && styles.first, index === items.length - 1 && styles.last];
        return (
          <View style={[styles.piece, corners]}>
            {isRow(item) ? (
              <GuildsLeaderboardCell row={item} hasDivider={isRow(items[index - 1])} />
            ) : (
              <ZoneLine kind={item} />
            )}
          </View>
        );
      }}
      bounces={false}
      onLayout={onLayout}
      onScroll={onScroll}
      scrollEventThrottle={100}
      ListHeaderComponent={<View style={styles.top} />}
      ListFooterComponent={<View style={styles.foot} />}
      contentContainerStyle={styles.content}
    />
  );
});

const kRadius = 16;
/**
 * `overflow: 'hidden'` on the piece is what cuts the cell's background to the round corners. The
 * height of `top` comes from `LeagueRows`, next to the places, and has to match them.
 */
const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: kBoardWidth, alignSelf: 'center', paddingHorizontal: spacing.listSide },
  top: { height: kTopSpace },
  foot: { height: kBelow },
  piece: { overflow: 'hidden' },
  first: { borderTopLeftRadius: kRadius, borderTopRightRadius: kRadius },
  last: { borderBottomLeftRadius: kRadius, borderBottomRightRadius: kRadius },
});
