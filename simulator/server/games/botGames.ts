import { isCelebrity } from '../celebrity';
import { isAutomaton, playerById, type Player } from '../players';
import { memory } from '../service';
import { isPlayedByDevice } from '../solo/soloGames';
import { gameById, gamesOf, isOver, moverOf, type Game } from './games';
import { moveFor } from './simulatedPlayers';

type BotGameData = {
  readonly practice_partner?: boolean;
  readonly open_practice_partner?: boolean;
  readonly playback_seconds?: number;
  readonly max_practice_partner_games?: number;
  readonly ignore_practice_partner_invite_limit?: boolean;
};

const dataOf = ({ game_data }: Game) => game_data as BotGameData;

export const botTrouble = memory(() => ({ refusesNextGame: false }));

/** The bots of one kind play only so many games with a player at once, unless the new one was planned. */
export function refusesBotGame(player: Player, gameData: object = {}): boolean {
  const data = gameData as BotGameData;
  if (!data.practice_partner) return false;
  const { refusesNextGame } = botTrouble.now;
  botTrouble.now.refusesNextGame = false;
  const { max_practice_partner_games: limit = Infinity, open_practice_partner: isOpen = false } = data;
  const isSameKind = (game: Game) =>
    dataOf(game).practice_partner === true &&
    (dataOf(game).open_practice_partner ?? false) === isOpen &&
    !game.playerIds.some(isCelebrity);
  const running = gamesOf(player).filter(game => !isOver(game) && isSameKind(game));
  return refusesNextGame || (running.length >= limit && !data.ignore_practice_partner_invite_limit);
}

/** Where it is a bot's turn, it moves after its pause. */
export function letBotAnswer(game: Game): void {
  const bot = playerById(moverOf(game) ?? 0);
  if (!bot || !isAutomaton(bot) || isOver(game) || isPlayedByDevice(game)) return;
  // Meanwhile another world may have begun.
  const answer = () => gameById(game.id) === game && void moveFor(bot, game);
  // It does not keep a server from closing.
  setTimeout(answer, (dataOf(game).playback_seconds ?? 0) * 1000).unref();
}
