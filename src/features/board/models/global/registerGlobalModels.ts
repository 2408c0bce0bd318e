import { DependencyContainer, UtilTypes } from '@/core/container';
import { globalBoardData } from '../../slots';
import { toolsToCome } from '../../tips/boardTips';
import { GameboardAppModel } from './GameboardAppModel';
import { GameboardCurrentUserDataModel } from './GameboardCurrentUserDataModel';
import { GameboardInventoryModel } from './GameboardInventoryModel';
import { GameboardMiscIVRAGlobalConfig } from './GameboardMiscIVRAGlobalConfig';
import { GameboardNavigationModel } from './GameboardNavigationModel';
import { GameboardPlayerSafetyConfig } from './GameboardPlayerSafetyConfig';
import { GameboardPopupEventsConfig } from './GameboardPopupEventsConfig';
import { GameboardStickersModel } from './GameboardStickersModel';
import { GameboardWordRivalsConfig } from './GameboardWordRivalsConfig';

const names = [
  'GameboardAppModel',
  'GameboardCurrentUserDataModel',
  'GameboardInventoryModel',
  'GameboardMiscIVRAGlobalConfig',
  'GameboardNavigationModel',
  'GameboardPlayerSafetyConfig',
  'GameboardPopupEventsConfig',
  'GameboardStickersModel',
  'GameboardWordRivalsConfig',
] as const;

/** What the native board knows of app and player, whatever game it shows: each model under the name of its class. */
export function registerGlobalModels(): void {
  DependencyContainer.bind(UtilTypes.GameboardAppModel, GameboardAppModel)
    .bind(UtilTypes.GameboardCurrentUserDataModel, GameboardCurrentUserDataModel)
    .bind(UtilTypes.GameboardInventoryModel, GameboardInventoryModel)
    .bind(UtilTypes.GameboardMiscIVRAGlobalConfig, GameboardMiscIVRAGlobalConfig)
    .bind(UtilTypes.GameboardNavigationModel, GameboardNavigationModel)
    .bind(UtilTypes.GameboardPlayerSafetyConfig, GameboardPlayerSafetyConfig)
    .bind(UtilTypes.GameboardPopupEventsConfig, GameboardPopupEventsConfig)
    .bind(UtilTypes.GameboardStickersModel, GameboardStickersModel)
    .bind(UtilTypes.GameboardWordRivalsConfig, GameboardWordRivalsConfig);
  const valueOf = (name: (typeof names)[number]) => () => DependencyContainer.get(UtilTypes[name]).serializedModel;
  globalBoardData.register({
    ...Object.fromEntries(names.map(name => [name, valueOf(name)])),
    toolsToCome,
  });
}
