import { inPace } from '../device/pace';
import { simulatedDevice } from '../device/simulatedDevice';
import { chooseMove } from '../rules/chooseMove';
import type { Move } from '../rules/Move';
import { closingOf, replay, seatOf } from '../rules/replay';
import { closingMove } from './closingMove';
import { gameboard, moveSender } from './gameboard/theBoard';
import { everydayWordsFor, wordsFor } from './installedWords';
import { isOver, nativeGames, type NativeGame } from './nativeGames';

interface BotConfig {
  readonly client_authoritative?: boolean;
  /** From 1 to 6. */
  readonly difficulty?: number;
}

/** How far down from the best word bots may go, by difficulty. The strongest always finds the best. */
const reaches = [0.9, 0.65, 0.45, 0.25, 0.1, 0] as const;
/** From here on they know words that few people do. */
const kScholar = 5;
/** How long the bot thinks. */
const kPause = 1500;

const configOf = ({ game_data }: NativeGame) => (game_data as { bot_config?: BotConfig } | undefined)?.bot_config;
const gameById = (id: number): NativeGame | undefined => nativeGames.all.find(game => game.id === id);

const botIn = ({ created_by_user_id, users = [] }: NativeGame): number | undefined =>
  users.find(({ id }) => id !== created_by_user_id)?.id;

/** Not before the server has the player's word. */
function isBotsTurn(game: NativeGame): boolean {
  const bot = botIn(game);
  if (!configOf(game)?.client_authoritative || bot === undefined || isOver(game) || game.moves?.at(-1)?.id === 0)
    return false;
  const position = replay(game);
  return !closingOf(position) && !position.isMoveOffered && position.turn === seatOf(game, bot);
}

const thinking = new Set<number>();

/** Plays a turn of a ladder's bot: the server leaves them to the device. */
export function letSoloBotAnswer(gameId: number): void {
  const game = gameById(gameId);
  if (!game || simulatedDevice.settings.areBotsSilent || thinking.has(gameId) || !isBotsTurn(game)) return;
  thinking.add(gameId);
  setTimeout(() => void answer(gameId).finally(() => thinking.delete(gameId)), inPace(kPause));
}

async function answer(gameId: number): Promise<void> {
  const { language } = replay(gameById(gameId)!);
  const [words, everyday] = await Promise.all([wordsFor(language), everydayWordsFor(language)]);
  const game = gameById(gameId);
  if (!game || !isBotsTurn(game)) return;
  const { difficulty = 1 } = configOf(game)!;
  const known = difficulty < kScholar ? everyday : new Set<string>();
  playAs(botIn(game)!, game, chooseMove(replay(game), words, known, Math.random, reaches[difficulty - 1]));
  const played = gameById(gameId)!;
  const { userId, ...closing } = closingMove(played, botIn(played)!) ?? {};
  if (userId !== undefined) playAs(userId, played, closing as Play);
}

type Play = Pick<Move, 'from_x' | 'from_y' | 'to_x' | 'to_y' | 'points'>;
function playAs(user_id: number, game: NativeGame, play: Play): void {
  const created_at = new Date().toISOString();
  moveSender.send({ ...play, id: 0, game_id: game.id, user_id, move_index: game.moves?.length ?? 0, created_at });
}

/** The board plays by itself for the bot that it shows. */
const playOnBoard = (): void => {
  const id = gameboard.now?.game.id;
  if (id !== undefined) letSoloBotAnswer(id);
};
gameboard.subscribe(playOnBoard);
simulatedDevice.subscribe('areBotsSilent', playOnBoard);
