import { kindOf, type Move } from '../../rules/Move';
import { seatOf } from '../../rules/replay';
import { isPracticeGame } from '../practiceGames';
import { raise } from '../RNAppBridge';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { openDialog } from './script';
import { gameboard } from './theBoard';
import { placeOfWord } from './view/positions';

const told = () => dataCache.now.GameboardStickersModel;

/** The picture of a sticker, as the script tells of it. */
export const stickerPicture = (id: string): string | undefined =>
  told()?.stickers.find(({ stickerId }) => stickerId === id)?.stickerImage;

const isOpen = ({ game }: Board) => gameboard.now?.game.id === game.id;

/** The script lights the word up while a sticker is chosen for it. */
function highlightOf(board: Board): object {
  const root = document.querySelector('.gameboard');
  if (!board.canPlay || !root) return {};
  const [first = 0, second = 0] = board.spelling!.line;
  const wordHighlightProps = {
    word: board.spelling!.words[0],
    isVertical: second - first > 1,
    positionableProps: placeOfWord(root, board),
    tilesetId: dataCache.now.localUserTilesetModel?.id,
  };
  return { wordHighlightProps };
}

/** The sticker that the player has chosen in a drawer. The one that was there already is taken off again. */
function take(board: Board, answer: string): void {
  // A drawer that did not come up answers no object.
  const result = answer.startsWith('{') ? (JSON.parse(answer) as { readonly selectedStickerId?: string }) : {};
  const { selectedStickerId: chosen } = result;
  if (chosen && isOpen(board))
    gameboard.sort(draft => ({ ...draft, sticker: draft.sticker === chosen ? undefined : chosen }));
}

/** Opens the player's stickers for the laid word. */
export async function chooseSticker(): Promise<void> {
  const board = gameboard.now;
  if (!board || !gameboard.takesTouches) return;
  const isFirst = told()?.shouldShowFtue;
  const flow = !board.canPlay ? 'invalid' : isFirst ? 'ftue' : 'valid';
  if (flow === 'ftue') raise('StickersResetMovesUntilNextFtue');
  const answer = await openDialog('StickersDrawer', {
    flow,
    selectedStickerId: board.draft.sticker,
    ...highlightOf(board),
  });
  take(board, answer);
}

/** Shows once how a sticker is sent, if the word still lies there after a moment. */
export function introduceStickers(): void {
  const gameId = gameboard.now?.game.id;
  setTimeout(
    () => {
      const { now, isFree } = gameboard;
      if (isFree && now?.canPlay && now.game.id === gameId) void chooseSticker();
    },
    (told()?.ftueDelaySeconds ?? 0) * 1000,
  );
}

/** The player's words in this game since the last one with a sticker. */
function wordsWithout({ game, seat }: Board): number {
  const isOwnWord = (move: Move) => seatOf(game, move.user_id) === seat && kindOf(move) === 'play';
  const own = (game.moves ?? []).filter(move => move && isOwnWord(move));
  return own.length - 1 - own.findLastIndex(move => move?.data?.sticker_identifier);
}

function isReminderDue(board: Board): boolean {
  const { shouldShowReminderPrompt = false, reminderPromptMoveThreshold = 0 } = told() ?? {};
  const isWanted = shouldShowReminderPrompt && !board.draft.sticker && !isPracticeGame(board.game.id);
  return isWanted && wordsWithout(board) >= reminderPromptMoveThreshold;
}

/** Plays the laid word. Now and then the script first reminds the player of stickers. */
export async function playWithSticker(board: Board): Promise<void> {
  if (!gameboard.takesTouches) return;
  if (isReminderDue(board)) take(board, await openDialog('StickersReminderDrawer', highlightOf(board)));
  if (isOpen(board)) gameboard.play();
}
