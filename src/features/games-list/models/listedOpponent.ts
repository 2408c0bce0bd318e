import type { GameModel } from '@/features/games';
import { botInGame, type ListedOpponent } from '../slots';

/** The opponent in a game, under the name that they bear there. Observable. */
export const listedOpponent = (game: GameModel): ListedOpponent | undefined => botInGame.get()(game) ?? game.opponent;
