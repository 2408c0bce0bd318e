import { DependencyContainer, DomainStoreTypes, UtilTypes } from '@/core/container';
import { boardDialogs, globalBoardData, RNDialogName } from '@/features/board';
import { GameboardWordStrengthMeterConfig } from '../board/globalConfigs';
import { GameboardWordStrengthMeterStore, kGameboardWordStrengthMeter } from './GameboardWordStrengthMeterStore';
import { WordStrengthMeterStore } from './WordStrengthMeterStore';

/** The meter that rates the word being laid. */
export function registerWordStrengthMeter(): void {
  DependencyContainer.bind(DomainStoreTypes.WordStrengthMeter, WordStrengthMeterStore)
    .bind(kGameboardWordStrengthMeter, GameboardWordStrengthMeterStore)
    .bind(UtilTypes.GameboardWordStrengthMeterConfig, GameboardWordStrengthMeterConfig);
  globalBoardData.register({
    GameboardWordStrengthMeterConfig: () =>
      DependencyContainer.get(UtilTypes.GameboardWordStrengthMeterConfig).serializedModel,
  });
  boardDialogs.register({
    name: RNDialogName.RNWordStrengthMeterInfoDialog,
    load: () => import('./WordStrengthMeterInfoDialog'),
  });
  boardDialogs.register({
    name: RNDialogName.RNWordStrengthMeterCountdownDialog,
    load: () => import('./WordStrengthMeterCountdownDialog'),
  });
}
