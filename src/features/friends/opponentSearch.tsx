import { observer } from 'mobx-react-lite';
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { OpponentSearch } from '@/features/games';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { spacing } from '@/ui/theme/tokens';
import { FriendFlatList } from './lists/FriendFlatList';
import './texts/friendsTexts';

const socialStore = () => DependencyContainer.get(ScreenStoreTypes.Social);

/** There is one such field at a time. */
const searchBar = createRef<SearchBarHandle>();

/** Each visit begins a search of its own. */
const SearchField: OpponentSearch['SearchField'] = ({ onFocus }) => {
  useMountEffect(() => {
    socialStore().clearSearchText();
    return () => socialStore().clearSearchText();
  });
  return (
    <View style={styles.field}>
      <SearchBar
        ref={searchBar}
        placeholder={loc('search_by_name_or_username')}
        animateChanges
        onChangeText={socialStore().onChangeText}
        onSearchFieldFocus={onFocus}
      />
    </View>
  );
};

const Results = observer(() => {
  const { searchResults = [], searchText } = useDependency(ScreenStoreTypes.Social);
  return (
    <FriendFlatList
      friends={searchResults}
      searchText={searchText}
      fromScreen="create_game_screen"
      hasInvitation
      onFocusAndClearSearchBar={() => searchBar.current?.clearTextFieldAndFocus()}
    />
  );
});

/** The search for friends above the ways to play. */
export const friendSearch: OpponentSearch = {
  isSearching: () => socialStore().searchResults !== undefined,
  SearchField,
  Results,
};

const styles = StyleSheet.create({ field: { paddingTop: 12, paddingHorizontal: spacing.listSide } });
