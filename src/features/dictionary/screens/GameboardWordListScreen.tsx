import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { VelvetGround } from '@/ui/layout/VelvetGround';
import { WordList } from '../controls/WordList';
import { wordsPlayed } from '../models/wordsPlayed';

/** The words of a game. One that is chosen shows in the dictionary, from which the player has come. */
export default observer(function GameboardWordListScreen() {
  const { gameId } = (useRoute().params ?? {}) as { readonly gameId?: number };
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const dictionaryScreenStore = DependencyContainer.get(ScreenStoreTypes.DictionaryScreen);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const choose = (word: string) => {
    dictionaryScreenStore.updateWord(word);
    navigationService.navigateBack();
  };
  return (
    <ScreenBackground forceInset={{ bottom: 'always' }}>
      <VelvetGround />
      <WordList data={wordsPlayed(gameStore.getGame(gameId))} onPress={choose} />
    </ScreenBackground>
  );
});
