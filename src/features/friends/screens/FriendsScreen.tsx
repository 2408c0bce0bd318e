/*
 * Lays out what the friends screens share: a header with a search field, and below it either the
 * results of the search or the caller's own list. The search state lives in the store that is
 * passed in. Typing goes to the store, and the store's results come back through the observer and
 * decide which list is shown. The result list can in turn clear and focus the field through a ref.
 */
import { observer } from 'mobx-react-lite';
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SocialTaxonomy } from '@/features/discover';
import type { UserModel } from '@/features/players';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { KeyboardAvoidingViewWithDefaultOffset } from '@/ui/layout/KeyboardAvoidingViewWithDefaultOffset';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { MainColors } from '@/ui/theme/tokens';
import '../texts/friendsTexts';
import { FriendFlatList } from '../lists/FriendFlatList';
import { FriendsHeader } from './FriendsHeader';

/** All of it is observable. */
interface SearchableFriends {
  /**
   * While it is false, the content counts as loading.
   */
  readonly initialized: boolean;
  readonly searchText: string;
  /**
   * Undefined means that there is no search, and the children are shown. An empty list is a search
   * without a match and still goes to the result list.
   */
  readonly searchResults: readonly UserModel[] | undefined;
  /**
   * Handed to the search field without its store, so it has to work without this.
   */
  readonly onChangeText: (text: string) => void;
}

interface FriendsScreenProps {
  readonly name: string;
  readonly title: string;
  readonly store: SearchableFriends;
  /** For the analytics. */
  readonly fromScreen: string;
  /**
   * Besides filling the header it decides about the results: their list gets hasInvitation when
   * nothing is given here.
   */
  readonly headerLeft?: ReactNode;
  readonly headerRight?: ReactNode;
  /** Shows while the search is empty. */
  readonly children: ReactNode;
}

/** A list of friends below a field to search them. */
export const FriendsScreen = observer(function FriendsScreen(props: FriendsScreenProps) {
  const { name, title, store, fromScreen, headerLeft, headerRight, children } = props;
  // Offline the field is taken away. The text stays in the store, and the field starts from it
  // when it is mounted again.
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // Null while the field is not mounted, which is why the result list's callback checks it before
  // use.
  const searchBar = useRef<SearchBarHandle>(null);
  // Read here, during the render, so that the observer wrapper follows them.
  const { initialized, searchResults, searchText } = store;
  return (
    <View style={styles.screen}>
      <FriendsHeader title={title} left={headerLeft} right={headerRight}>
        {isOnline && (
          <SearchBar
            ref={searchBar}
            initialText={searchText}
            placeholder={loc('search_by_name_or_username')}
            animateChanges
            onChangeText={store.onChangeText}
            onSearchFieldFocus={() => SocialTaxonomy.trackSearchBarClicked(fromScreen)}
            style={styles.search}
          />
        )}
      </FriendsHeader>
      <KeyboardAvoidingViewWithDefaultOffset behavior="padding" style={styles.screen}>
        <ScreenWithLoadingSpinner name={name} isLoading={!initialized} delay={500} includeOfflineGamelist>
          {searchResults ? (
            <FriendFlatList
              friends={searchResults}
              searchText={searchText}
              fromScreen={fromScreen}
              hasInvitation={!headerLeft}
              onFocusAndClearSearchBar={() => searchBar.current?.clearTextFieldAndFocus()}
            />
          ) : (
            children
          )}
        </ScreenWithLoadingSpinner>
      </KeyboardAvoidingViewWithDefaultOffset>
    </View>
  );
});

/**
 * The screen style serves both the outer view and the one that avoids the keyboard, as both have
 * to fill their parent.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  search: { height: 46 },
});
