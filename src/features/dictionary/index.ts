import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { boardDialogs, boardTips, RNDialogName, toolsToCome } from '@/features/board';
import { carouselPages } from '@/features/games-list';
import { DictionaryScreenOptions } from '@/shell/headers/gameScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { ChatDictionaryTabletSidePanel } from '@/shell/tablet/featureParts';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { configDefaults } from './configDefaults';
import type { DictionaryPreviewDialogProps } from './dialogs/DictionaryPreviewDialog';
import { experimentDefaults } from './experimentDefaults';
import { openBoardsDictionary } from './openDictionary';
import { DictionaryService } from './services/DictionaryService';
import { DictionaryScreenStore } from './stores/DictionaryScreenStore';
import { DictionaryStore } from './stores/DictionaryStore';
import { WOTDStore } from './stores/WOTDStore';
import { WOTDUIStore } from './stores/WOTDUIStore';
import './texts/dictionaryTexts';

export { DictionaryDefinitionCell, type DictionaryDefinitionCellProps } from './controls/DictionaryDefinitionCell';
export { DictionaryWordModel } from './models/DictionaryWordModel';
export { openDictionary } from './openDictionary';
export type { DictionaryStore } from './stores/DictionaryStore';
export type { WOTDStore } from './stores/WOTDStore';

const WOTDCarouselCell = featurePart('WOTDCarouselCell', () => import('./controls/WOTDCarouselCell'));

/** What words mean, and the word of the day. */
export function registerDictionary(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(ServiceTypes.Dictionary, DictionaryService)
    .bind(DomainStoreTypes.Dictionary, DictionaryStore)
    .bind(DomainStoreTypes.WOTD, WOTDStore)
    .bind(ScreenStoreTypes.DictionaryScreen, DictionaryScreenStore)
    .bind(ScreenStoreTypes.WOTD, WOTDUIStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.GameboardDictionary]: {
      load: () => import('./screens/GameboardDictionaryScreen'),
      options: DictionaryScreenOptions,
    },
    [NavigationRouteName.GameboardWordList]: {
      load: () => import('./screens/GameboardWordListScreen'),
      options: () => ({ title: loc('lrm2_dictionary_root_view_controller_ipad_words_played') }),
    },
  });
  ChatDictionaryTabletSidePanel.register(() => import('./screens/ChatDictionaryTabletSidePanel'));
  boardDialogs.register<DictionaryPreviewDialogProps>({
    name: RNDialogName.RNDictionaryPreviewDialog,
    load: () => import('./dialogs/DictionaryPreviewDialog'),
    takes: ['word1', 'word2', 'gameId', 'fromFtue'],
  });
  boardTips.register({
    key: PopupContentKey.DictionaryFtue,
    // New tools come first.
    fits: ({ attachedGame }) => Boolean(attachedGame?.isActive && attachedGame.lastWord) && toolsToCome().length === 0,
  });
  DependencyContainer.get(ServiceTypes.EventEmitter).addListener(HybridAppEvents.OpenGameScreen, openBoardsDictionary);
  carouselPages.register({
    section: 'WOTD',
    isShown: () => DependencyContainer.get(DomainStoreTypes.WOTD).includeInFeatureCarousel,
    Cell: WOTDCarouselCell,
  });
}
