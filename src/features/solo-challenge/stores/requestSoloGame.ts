/*
 * Asks the game store for a new solo game against a goal's bot and writes the ladder's id and the
 * goal's index into its data, from which findSoloGame later finds both again.
 */
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { GameUtils, type GameModel } from '@/features/games';
import type { GoalOnLadder } from '../models/goalAfter';

/** `more` goes into the game's data. */
export function requestSoloGame({ goal, ladder }: GoalOnLadder, more: object = {}): Promise<GameModel | undefined> {
  const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser;
  const { challengeModel, configData } = ladder;
  const game_data = { challenge_id: challengeModel.id, goal_index: goal.index, game_lang: player?.defaultLocale };
  // The ladder's own bot goes before the one of the player's flavor. `more` is spread last, so its
  // keys replace equal ones such as goal_index.
  return DependencyContainer.get(DomainStoreTypes.Game).createGame({
    create_type: GameType.SoloSeries,
    opponent_id: configData.bot_id ?? player?.flavor?.soloSeriesBotId,
    game: { game_data: { ...game_data, ...more } },
    random_seed: GameUtils.getRandomSeed(),
  });
}
