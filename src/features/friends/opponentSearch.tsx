import { observer } from 'mobx-react-lite';
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { OpponentSearch } from '@/features/games';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { spacing } from '@/ui/theme/tokens';
import { FriendFlatList } from './lists/FriendFlatList';
import { FriendSearch } from './stores/FriendSearch';
import './texts/friendsTexts';

/** Other lists of friends may lie above or below, each with a search of its own. */
let ownSearch: FriendSearch | undefined;
const search = () => (ownSearch ??= new FriendSearch(DependencyContainer.get(DomainStoreTypes.User)));
const searchBar = createRef<SearchBarHandle>();

const SearchField: OpponentSearch['SearchField'] = ({ onFocus }) => {
  useMountEffect(() => () => search().change(''));
  return (
    <View style={styles.field}>
      <SearchBar
        ref={searchBar}
        placeholder={loc('search_by_name_or_username')}
        animateChanges
        onChangeText={text => search().change(text)}
        onSearchFieldFocus={onFocus}
      />
    </View>
  );
};

const Results = observer(() => {
  const { results = [], text } = search();
  return (
    <FriendFlatList
      friends={results}
      searchText={text}
      fromScreen="create_game_screen"
      hasInvitation
      onFocusAndClearSearchBar={() => searchBar.current?.clearTextFieldAndFocus()}
    />
  );
});

/** The search for friends above the ways to play. */
export const friendSearch: OpponentSearch = {
  isSearching: () => search().results !== undefined,
  SearchField,
  Results,
};

const styles = StyleSheet.create({ field: { paddingTop: 12, paddingHorizontal: spacing.listSide } });
