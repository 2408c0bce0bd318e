import { Images } from '@/assets/images';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CreateGameTaxonomy } from '../CreateGameTaxonomy';
import { CreateGameOption, createGameRows, fabActions } from '../slots';
import { describeSearches } from './describeSearches';
import './texts/createGameTexts';

const userGameUIStore = () => DependencyContainer.get(ScreenStoreTypes.UserGame);
const smartMatchUIStore = () => DependencyContainer.get(ScreenStoreTypes.SmartMatch);

const byUsername = () => ({
  optionType: CreateGameOption.Username,
  image: Images.icon_create_username,
  primaryLabel: loc('create_game_table_section_button_username_search_cell_title'),
  secondaryLabel: loc('create_game_table_section_button_username_search_cell_description'),
});

const withRandomOpponent = () => ({
  optionType: CreateGameOption.SmartMatch,
  image: Images.icon_create_smartmatch,
  primaryLabel: loc('lrm2_smart_match_collection_view_cell_title'),
  secondaryLabel: describeSearches(smartMatchUIStore().numGamesMatchMaking),
});

/** By name, and against whomever the server finds. */
export function registerOwnWaysToPlay(): void {
  createGameRows.register(
    () => ({
      ...byUsername(),
      onPress() {
        void userGameUIStore().startCreateGameByUsernameFlow();
        CreateGameTaxonomy.trackUsernameCellPress();
      },
    }),
    () => ({
      ...withRandomOpponent(),
      onPress() {
        void smartMatchUIStore().showSmartMatch(GameCreateType.CreateGameSmartMatchButton);
        CreateGameTaxonomy.trackSmartMatchGameListCellPress(smartMatchUIStore().numGamesMatchMaking);
      },
    }),
  );
  fabActions.register(
    () => ({
      ...byUsername(),
      key: 'username_search',
      onPress: () => void userGameUIStore().startCreateGameByUsernameFlow(true),
    }),
    () => ({
      ...withRandomOpponent(),
      key: 'smart_match',
      onPress: () => void smartMatchUIStore().showSmartMatch(GameCreateType.CreateGameSmartMatchButton, true),
    }),
  );
}
