/*
 * Shows the result of a search as one card of friends, or a hint with the searched text when
 * nobody was found. Below it an invitation can follow, if both the caller and the social store
 * allow it. The places of the rows are computed and not measured, which ties the list to the fixed
 * height of a cell and to the padding above the first row.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { FriendPlace } from '@/features/discover';
import type { UserModel } from '@/features/players';
import { smoothList } from '@/ui/layout/smoothList';
import { spacing } from '@/ui/theme/tokens';
import { FriendConstants } from '../models/FriendConstants';
import { CompactInviteReferralCell } from './CompactInviteReferralCell';
import { FriendCell } from './FriendCell';
import { MeasuredList } from './MeasuredList';
import { NoResultsFoundCell } from './NoResultsFoundCell';

interface FriendFlatListProps {
  /**
   * Shown in the given order. The ids serve as keys, so no friend may appear twice.
   */
  readonly friends: readonly UserModel[];
  /**
   * Used only when `friends` is empty, to tell what was searched for.
   */
  readonly searchText: string;
  readonly fromScreen: string;
  /** Leads back to the field. */
  readonly onFocusAndClearSearchBar: () => void;
  /** Shows an invitation below the friends. */
  readonly hasInvitation?: boolean;
  /**
   * Counted in heights of the visible list, as in any `FlatList`: more keeps more rows ready and
   * costs more memory.
   */
  readonly windowSize?: number;
}

/** The friends whom a search has found. */
export const FriendFlatList = observer(function FriendFlatList({
  friends,
  searchText,
  fromScreen,
  onFocusAndClearSearchBar,
  hasInvitation = false,
  windowSize = 4,
}: FriendFlatListProps) {
  const { inviteFriendEnabled } = DependencyContainer.get(ScreenStoreTypes.Social);
  // Every row gets the same answer, so the user is not needed. `useCallback` keeps the function
  // the same until `fromScreen` changes; a new one at each letter typed would draw all rows again.
  const getTaxonomy = useCallback((): FriendPlace => ({ fromScreen, isSearchResult: true }), [fromScreen]);
  return (
    <MeasuredList>
      <FlatList
        {...smoothList}
        windowSize={windowSize}
        data={friends}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_, index) => ({
          length: FriendConstants.cellHeight,
          offset: FriendConstants.sectionMargin + FriendConstants.cellHeight * index,
          index,
        })}
        renderItem={({ item, index }) => (
          <FriendCell
            user={item}
            isFirst={index === 0}
            isLast={index === friends.length - 1}
            getTaxonomy={getTaxonomy}
          />
        )}
        ListEmptyComponent={
          <View style={styles.aside}>
            <NoResultsFoundCell searchResult={searchText} onTryDifferentUsernamePressed={onFocusAndClearSearchBar} />
          </View>
        }
        ListFooterComponent={
          hasInvitation && inviteFriendEnabled ? (
            <View style={[styles.aside, styles.invitation]}>
              <CompactInviteReferralCell />
            </View>
          ) : undefined
        }
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      />
    </MeasuredList>
  );
});

/**
 * `paddingTop` must equal the margin that `getItemLayout` adds. Row 3 is expected at that margin
 * plus three cell heights; with another padding every row would lie beside its computed place.
 */
const styles = StyleSheet.create({
  list: { paddingTop: FriendConstants.sectionMargin, paddingBottom: 24 },
  aside: { marginHorizontal: spacing.listSide },
  invitation: { marginTop: FriendConstants.sectionMargin },
});
