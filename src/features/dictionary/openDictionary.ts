import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Opens the dictionary's screen on a word. */
export function openDictionary(word: string): void {
  DependencyContainer.get(ScreenStoreTypes.DictionaryScreen).updateWord(word);
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.GameboardDictionary,
  });
}

interface GameScreenRequest {
  readonly screen?: string;
  readonly gameId?: number;
}

/** The board's dictionary button opens it on the last word. */
export function openBoardsDictionary({ screen, gameId }: GameScreenRequest): void {
  if (screen !== 'dictionary' || DependencyContainer.get(ScreenStoreTypes.Tablet).isBesideGameboardPanel) return;
  openDictionary(DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId)?.lastWord ?? '');
}
