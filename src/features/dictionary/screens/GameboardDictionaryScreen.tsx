import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { spacing } from '@/ui/theme/tokens';
import { DictionaryDefinitionList } from '../controls/DictionaryDefinitionList';
import { DictionaryTaxonomy } from '../DictionaryTaxonomy';
import '../texts/dictionaryTexts';

interface GameboardDictionaryScreenProps {
  /** The dictionary lies beside the board. */
  isTabletSidePanel?: boolean;
}

/** Looks words up, beginning with the last one on the board. */
export default observer(function GameboardDictionaryScreen({ isTabletSidePanel }: GameboardDictionaryScreenProps) {
  const gameboardStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const { attachedGame, attachedGameType } = gameboardStore;
  const dictionaryScreenStore = DependencyContainer.get(ScreenStoreTypes.DictionaryScreen);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const navigation = useNavigation();
  const word = useLinkedWord(isTabletSidePanel) ?? dictionaryScreenStore.word;

  const showWordsPlayed = () =>
    void navigationService.navigate({
      routeName: NavigationRouteName.GameboardWordList,
      params: { gameId: gameboardStore.attachedGame?.id },
    });
  useMountEffect(() => {
    DictionaryTaxonomy.trackDictionaryScreenView(attachedGame?.lastWord);
    if (!isTabletSidePanel) navigation.setParams({ wordListClicked: showWordsPlayed } as never);
  });

  const searchBar = useRef<SearchBarHandle>(null);
  /** The word in the search bar, as long as it is the one that was looked up. */
  const searched = useRef<string>(undefined);
  useEffect(() => {
    // Another word has come from elsewhere.
    if (searched.current !== undefined && word !== searched.current) searchBar.current?.clear();
  }, [word]);
  const [searches, setSearches] = useState(0);
  const search = (text: string) => {
    setSearches(searches + 1);
    const wanted = text.replaceAll(/\s/g, '');
    searched.current = wanted;
    dictionaryScreenStore.updateWord(wanted);
    if (wanted) DictionaryTaxonomy.trackSearchedForWord(wanted);
  };
  return (
    <ScreenWithLoadingSpinner name="GameboardDictionaryScreen">
      <SearchBar
        ref={searchBar}
        placeholder={loc('lrm2_dictionary_search_bar_view_prompt')}
        onChangeText={() => (searched.current = undefined)}
        onEnter={search}
        style={styles.search}
      />
      <DictionaryDefinitionList
        // The same word is looked up again, too: the last answer may have been lost.
        key={searches}
        word={word}
        shouldShowWordsPlayedButton={
          DeviceInfoService.usesTabletUI() && !!attachedGame && attachedGameType !== GameType.DailyChallenge
        }
        onWordsPlayedPress={showWordsPlayed}
      />
    </ScreenWithLoadingSpinner>
  );
});

/** The word of the link that has opened the screen, until the store has taken it over; empty where the link names none. */
function useLinkedWord(isTabletSidePanel = false): string | undefined {
  const dictionaryScreenStore = DependencyContainer.get(ScreenStoreTypes.DictionaryScreen);
  const link = getDeepLinkInfo(useRoute());
  const word = !isTabletSidePanel && link.canExecute() ? (link.info.qv_word ?? '') : undefined;
  const followLink = useEffectEvent(() => {
    if (word === undefined) return;
    dictionaryScreenStore.updateWord(word);
    link.didExecute();
  });
  useEffect(() => followLink(), [word]);
  return word;
}

const styles = StyleSheet.create({ search: { marginTop: 14, marginHorizontal: spacing.listSide } });
