import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { boardData } from '@/features/board';
import type { GameModel } from '@/features/games';
import { GameListConstants, gameHiders, yourTurnLooks } from '@/features/games-list';
import { FirstMove, TimeLeft, Wins } from './CelebribotRowParts';
import { CelebribotsStore } from './CelebribotsStore';
import { CelebribotsUIStore } from './CelebribotsUIStore';
import { experimentDefaults } from './experimentDefaults';
import { GameboardCelebribotsModel } from './GameboardCelebribotsModel';
import { registerCelebribotEvent } from './registerCelebribotEvent';
import './texts/celebribotTexts';

const store = () => DependencyContainer.get(DomainStoreTypes.Celebribots);
const isHers = (game: GameModel) => store().isActiveCelebribotGame(game);
const Nothing = () => null;

/** How the bot's games look while it is the player's turn. */
const look = {
  appliesTo: isHers,
  height: GameListConstants.YourTurnCellHeightBatch3,
  Clock: TimeLeft,
  Right: Nothing,
  Footer: Wins,
};

/** A famous bot who is here for a few days. */
export function registerCelebribots(): void {
  experimentRegistry.register(experimentDefaults);
  const { GameboardCelebribotsModel: model } = UtilTypes;
  DependencyContainer.bind(DomainStoreTypes.Celebribots, CelebribotsStore)
    .bind(ScreenStoreTypes.Celebribots, CelebribotsUIStore)
    .bind(model, GameboardCelebribotsModel);
  boardData.register({
    celebribotsModel: {
      value: () => DependencyContainer.get(model).serializedModel,
      isWanted: () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToGameboard,
    },
  });
  gameHiders.register(game => store().shouldHideGame(game));
  const isInvitation = (game: GameModel) => game.moves_count === 1 && isHers(game);
  yourTurnLooks.register({ ...look, appliesTo: isInvitation, Middle: FirstMove, Bottom: Nothing });
  yourTurnLooks.register(look);
  registerCelebribotEvent();
}
