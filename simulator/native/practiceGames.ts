import { inPace } from '../device/pace';
import type { PracticeGame } from '@/core/bridge/RNGameListBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { savedSession } from '../device/savedSession';
import { chooseMove } from '../rules/chooseMove';
import type { Move } from '../rules/Move';
import { plannedTiles } from '../rules/plan';
import { closingOf, replay, seatOf } from '../rules/replay';
import { playOf } from '../rules/spell';
import { closingMove } from './closingMove';
import { everydayWordsFor, wordsFor } from './installedWords';
import { isOver, nativeGames, type NativeGame } from './nativeGames';
import { raise } from './RNAppBridge';

const kBot = { id: 12, name: 'Otto' };

/** How long the bot thinks. */
const kPause = 1500;
const kShortPause = 400;

/** Ids of moves that no server sees: each game has a range of its own. */
const kFirstMoveId = 149_256_605_881;
const kMovesOfGame = 1000;

export const isPracticeGame = (gameId: number): boolean => gameId < 0;

const gameById = (id: number): NativeGame | undefined => nativeGames.all.find(game => game.id === id);

export function beginPracticeGame({ id, game_data, is_fast_play, language, random_seed }: PracticeGame): void {
  const { userId } = savedSession.now;
  if (!userId) return;
  const game: NativeGame = {
    id,
    create_type: is_fast_play ? 'fast_offline_solo_play' : 'offline_solo_play',
    created_at: new Date().toISOString(),
    created_by_user_id: userId,
    game_data: { ...game_data, game_lang: language },
    random_seed,
    is_easy_to_begin: true,
    users: [{ id: userId }, kBot],
    moves: [],
  };
  nativeGames.merge([game]);
  noteOnDevice(`begins practice game ${id}`, game);
}

/** Keeps a move of either side, tells the script, and lets the bot answer. */
export function playPracticeMove(sent: Move): void {
  const move = { ...sent, id: kFirstMoveId + kMovesOfGame * -sent.game_id + sent.move_index };
  nativeGames.merge([{ id: move.game_id, moves: [move] }]);
  raise('LocalGameDataUpdated', [{ id: move.game_id, moves: [move] }]);
  letBotAnswer(move.game_id);
}

function letBotAnswer(gameId: number): void {
  const game = gameById(gameId);
  if (!game || !isBotsTurn(game)) return;
  const isQuick = (game.game_data as { immediate_playback?: boolean }).immediate_playback;
  setTimeout(() => void answer(game), inPace(isQuick ? kShortPause : kPause));
}

function isBotsTurn(game: NativeGame): boolean {
  const position = replay(game);
  return !isOver(game) && !closingOf(position) && position.turn === seatOf(game, kBot.id);
}

async function answer(asked: NativeGame): Promise<void> {
  const { language } = replay(asked);
  const [words, everyday] = await Promise.all([wordsFor(language), everydayWordsFor(language)]);
  const game = gameById(asked.id);
  // The player has given up meanwhile, or gone.
  if (!game || !isBotsTurn(game)) return;
  const position = replay(game);
  const planned = plannedTiles(position, game);
  const play = (planned && playOf(position, planned)) ?? chooseMove(position, words, everyday);
  playAs(kBot.id, game, play);
  const played = gameById(game.id)!;
  const closing = closingMove(played, kBot.id);
  if (closing) playAs(closing.userId, played, closing);
}

function playAs(user_id: number, game: NativeGame, play: Pick<Move, 'from_x' | 'from_y' | 'to_x' | 'to_y' | 'points'>) {
  const created_at = new Date().toISOString();
  playPracticeMove({ ...play, id: 0, game_id: game.id, user_id, move_index: game.moves?.length ?? 0, created_at });
}

/** Where the bot was thinking when the app was closed, or the player signed out. */
function thinkOn(): void {
  for (const { id } of nativeGames.all) if (isPracticeGame(id)) letBotAnswer(id);
}
thinkOn();
savedSession.whenBegun(thinkOn);
