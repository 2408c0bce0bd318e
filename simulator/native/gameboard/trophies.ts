/** Trophies that a game brings the player's club. The script says what pays, and lets them fly. */
import { GameType } from '@/core/bridge/GameType';
import type { ClubOnBoard } from '@/features/club-events/trophies/board/GameboardGuildsDataModel';
import { savedSession } from '../../device/savedSession';
import { isClosing, kindOf } from '../../rules/Move';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { gameTypeOf } from './gameTypeOf';
import { points } from './points';
import { tryDialog } from './script';
import { gameboard } from './theBoard';

interface Moment {
  readonly sourceType: string;
  readonly trophyInfo: object;
}

const isOpen = ({ game }: Board) => gameboard.now?.game.id === game.id;
const isClassic = ({ game }: Board) => gameTypeOf(game.create_type) === GameType.Classic;
const clubOf = () => dataCache.now.guildsDataModel;

/** The game whose word has brought trophies that nobody has explained. */
let unexplained: number | undefined;

/** What else comes by itself waits until they have landed. */
async function fly(moment: Moment): Promise<void> {
  gameboard.hold('trophies', true);
  await tryDialog('GuildsTrophyMoment', moment).finally(() => gameboard.hold('trophies', false));
}

async function show(board: Board, { isExplained }: ClubOnBoard, moment: Moment): Promise<void> {
  if (isOpen(board)) await fly(moment);
  const isOver = board.position.result !== undefined;
  unexplained = isExplained || isOver || !isClassic(board) ? undefined : board.game.id;
}

/** Two pages say what has flown. On a full day the script puts that off until another word. */
export async function explainTrophies({ game }: Board): Promise<void> {
  if (unexplained !== game.id) return;
  unexplained = undefined;
  await tryDialog('GuildsTrophyMomentFTUE', {});
}

/** What the last word has lifted the player over. */
function momentOfWord({ game, position, seat }: Board): Moment | undefined {
  const { userId } = savedSession.now;
  const last = game.moves?.findLast(move => move && move.user_id === userId && !isClosing(move));
  if (!last || kindOf(last) !== 'play') return undefined;
  const score = position.scores[seat];
  const before = score - (last.points ?? 0);
  const reached = clubOf()?.score?.filter(({ threshold }) => before < threshold && threshold <= score) ?? [];
  if (reached.length === 0) return undefined;
  return { sourceType: 'TrophySourceClassicGameCumulativeScore', trophyInfo: reached };
}

function momentOfEnd({ game, position, seat }: Board): Moment | undefined {
  const { bot = 0, endOfGame } = clubOf() ?? {};
  const hasWon = position.result?.winner === seat;
  const last = game.moves?.findLast(move => move);
  if (last && kindOf(last) === 'resign' && !hasWon) return undefined;
  if (endOfGame) {
    const trophyInfo = { ...endOfGame, win_trophies: hasWon ? endOfGame.win_trophies : 0 };
    return { sourceType: 'TrophySourceClassicEndOfGame', trophyInfo };
  }
  return hasWon && bot > 0
    ? { sourceType: 'TrophySourceSoloChallengeGameDefeatBot', trophyInfo: { trophies: bot } }
    : undefined;
}

gameboard.cargo = {
  dataFor: points.dataFor,
  unload(board) {
    const unloaded = points.unload(board);
    const [club, moment] = [clubOf(), momentOfWord(board)];
    return club && moment ? Promise.resolve(unloaded).then(() => show(board, club, moment)) : unloaded;
  },
};

/** The game whose end the player has seen. */
let ended: number | undefined;

gameboard.subscribe(() => {
  const { now } = gameboard;
  if (!now?.hasJustEnded || now.phase !== 'resting' || gameboard.isHeld || ended === now.game.id) return;
  ended = now.game.id;
  const [club, moment] = [clubOf(), momentOfEnd(now)];
  if (club && moment) void show(now, club, moment);
});
