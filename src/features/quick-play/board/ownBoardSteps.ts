import { QuickPlayGameboardAction } from '@/core/bridge/QuickPlayGameboardRequest';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { EnergyFeatureTaxonomy } from '@/features/energy';
import { QuickPlayGame } from '../models/QuickPlayGame';
import { leadToLobby } from '../start/leadToLobby';

const { eog } = EnergyFeatureTaxonomy;
const { GoToLobby, ShowEnergyDialog, StartNewGame } = QuickPlayGameboardAction;

const screenStore = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);

function startNewGame(): Promise<boolean> {
  const { isAttachedToWordRivals } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const game = isAttachedToWordRivals ? QuickPlayGame.WordRivals : QuickPlayGame.Duel;
  return screenStore().startGame(game, { isRematch: true });
}

/** Board steps that all games of quick play have. */
export const ownBoardSteps = {
  [`quickPlay ${GoToLobby}`]: () => leadToLobby(eog),
  [`quickPlay ${ShowEnergyDialog}`]: () => screenStore().showQuickPlayGetEnergyDialog(eog),
  [`quickPlay ${StartNewGame}`]: startNewGame,
};
