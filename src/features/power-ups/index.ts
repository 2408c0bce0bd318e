import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, type Token, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { boardData, boardDialogs, globalBoardData, RNDialogName } from '@/features/board';
import { GameboardHeatMapConfig } from './board/GameboardHeatMapConfig';
import { GameboardSwapPlusConfig } from './board/GameboardSwapPlusConfig';
import { GameboardSwapPlusSuperchargeConfig } from './board/GameboardSwapPlusSuperchargeConfig';
import { GameboardVisionConfig } from './board/GameboardVisionConfig';
import {
  GameboardHeatMapGlobalConfig,
  GameboardTileBoostGlobalConfig,
  GameboardVisionGlobalConfig,
} from './board/globalConfigs';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { registerOutOfPowerUps } from './out-of-power-ups/registerOutOfPowerUps';
import { registerTips } from './registerTips';
import { HeatMapStore } from './stores/HeatMapStore';
import { HeatMapUIStore } from './stores/HeatMapUIStore';
import { kPowerupRequests, PowerupRequests } from './stores/PowerupRequests';
import { SwapPlusStore } from './stores/SwapPlusStore';
import { SwapPlusUIStore } from './stores/SwapPlusUIStore';
import { TileBoostStore } from './stores/TileBoostStore';
import { VisionStore } from './stores/VisionStore';
import { VisionUIStore } from './stores/VisionUIStore';
import type { TileBoostIntroductionProps } from './tile-boost/TileBoostIntroduction';
import { registerWordStrengthMeter } from './word-strength/registerWordStrengthMeter';

/** What helps players on the board, for a piece of it or for coins. */
export function registerPowerUps(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.HeatMap, HeatMapStore)
    .bind(DomainStoreTypes.Vision, VisionStore)
    .bind(DomainStoreTypes.SwapPlus, SwapPlusStore)
    .bind(DomainStoreTypes.TileBoost, TileBoostStore)
    .bind(ScreenStoreTypes.HeatMap, HeatMapUIStore)
    .bind(ScreenStoreTypes.Vision, VisionUIStore)
    .bind(ScreenStoreTypes.SwapPlus, SwapPlusUIStore)
    .bind(kPowerupRequests, PowerupRequests);
  tellBoard();
  registerWordStrengthMeter();
  registerOutOfPowerUps();
  registerTips();
  boardDialogs.register<TileBoostIntroductionProps>({
    name: RNDialogName.RNTileBoostPowerupFtue,
    group: PopupGroup.News,
    load: () => import('./tile-boost/TileBoostIntroduction'),
    takes: ['numTiles', 'pointsPerTile'],
    knownAnswer: () => (DependencyContainer.get(DomainStoreTypes.TileBoost).isIntroduced ? '' : undefined),
  });
}

function tellBoard(): void {
  DependencyContainer.bind(UtilTypes.GameboardHeatMapConfig, GameboardHeatMapConfig)
    .bind(UtilTypes.GameboardSwapPlusConfig, GameboardSwapPlusConfig)
    .bind(UtilTypes.GameboardSwapPlusSuperchargeConfig, GameboardSwapPlusSuperchargeConfig)
    .bind(UtilTypes.GameboardVisionConfig, GameboardVisionConfig)
    .bind(UtilTypes.GameboardHeatMapGlobalConfig, GameboardHeatMapGlobalConfig)
    .bind(UtilTypes.GameboardTileBoostGlobalConfig, GameboardTileBoostGlobalConfig)
    .bind(UtilTypes.GameboardVisionGlobalConfig, GameboardVisionGlobalConfig);
  const isWanted = () => {
    // The day's small boards are not among the player's games.
    const { isAttachedToDailyChallenge, isAttachedToGameboard } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    return isAttachedToGameboard || isAttachedToDailyChallenge;
  };
  boardData.register({
    heatMapConfig: { value: modelOf(UtilTypes.GameboardHeatMapConfig), isWanted },
    swapPlusConfig: { value: modelOf(UtilTypes.GameboardSwapPlusConfig), isWanted },
    swapPlusSuperchargeConfig: { value: modelOf(UtilTypes.GameboardSwapPlusSuperchargeConfig), isWanted },
    visionConfig: { value: modelOf(UtilTypes.GameboardVisionConfig), isWanted },
  });
  globalBoardData.register({
    GameboardHeatMapGlobalConfig: modelOf(UtilTypes.GameboardHeatMapGlobalConfig),
    GameboardTileBoostGlobalConfig: modelOf(UtilTypes.GameboardTileBoostGlobalConfig),
    GameboardVisionGlobalConfig: modelOf(UtilTypes.GameboardVisionGlobalConfig),
  });
}

const modelOf = (name: Token<{ readonly serializedModel: object }>) => () =>
  DependencyContainer.get(name).serializedModel;
