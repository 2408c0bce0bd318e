import { kBlank, valueOf } from '../../rules/letters';
import type { Board } from '../gameboard/Board';
import { shareOf } from '../gameboard/view/positions';
import { changeGameData, openDialog } from '../gameboard/script';
import { gameboard } from '../gameboard/theBoard';
import { raise } from '../RNAppBridge';
import { rivalBoards } from './RivalBoards';

/** In milliseconds. What the board shows first may be from before: then the script tells how the game stands. */
const kSettling = 400;

const kTooltip = 'WordRivalsOpponentIsDraftingTooltip';

/** The game on the board, and since when. */
let opened: { readonly gameId: number; readonly at: number } | undefined;
/** The choice that the board has asked about, by the id of its first tile. */
let askedFor: string | undefined;
/** The game in which the player knows by now what the other one does. */
let explainedIn: number | undefined;
let isExplaining = false;
/** One tile after the other reaches the server. */
let sending: Promise<unknown> = Promise.resolve();

const draftOn = (board: Board | undefined) =>
  board && rivalBoards.has(board.game.id) && board.phase === 'resting' ? board.position.draft : undefined;
const keyOf = (board: Board | undefined): string | undefined => {
  const draft = draftOn(board);
  return draft && `${board!.game.id} ${draft.choices[0].id}`;
};

/** Moves the tiles together: between scattered free places the new tile's place could not be shown. */
const closeRanks = (): void =>
  gameboard.sort(draft => {
    const tiles = draft.slots.filter(tile => tile !== undefined);
    return { ...draft, slots: draft.slots.map((_tile, slot) => tiles[slot]) };
  });

async function askForTile(key: string): Promise<void> {
  askedFor = key;
  const pause = (opened?.at ?? 0) + kSettling - Date.now();
  if (pause > 0) await new Promise(resolve => setTimeout(resolve, pause));
  if (keyOf(gameboard.now) !== key) {
    askedFor = undefined;
    return follow();
  }
  closeRanks();
  const { draft: sorted, game, position } = gameboard.now!;
  const { choices, places } = position.draft!;
  const answer = await openDialog('WordRivalsDraftingDialog', {
    tileChoice: choices.map(({ id, letter }) => ({
      tile_id: id,
      letter: letter === kBlank ? '' : letter,
      tile_value: valueOf(letter, position.language),
    })),
    rackSlot: sorted.slots.indexOf(undefined),
    numSlotsToShow: places,
  });
  const tile = choices.find(({ id }) => String(id) === answer);
  // Without one the server takes any of the two, as soon as the time is over.
  if (!tile || keyOf(gameboard.now) !== key) return undefined;
  rivalBoards.take(tile.id);
  sending = sending.then(() => changeGameData(game.id, { intermediate_state: { tile_id: tile.id } }));
  return undefined;
}

/** Once a game the script explains why nothing goes on. */
async function explainWaiting({ game }: Board): Promise<void> {
  const seat = globalThis.document?.querySelector('.gameboard [data-seat="theirs"]');
  const root = seat?.closest('.gameboard');
  if (!seat || !root || explainedIn === game.id) return;
  explainedIn = game.id;
  isExplaining = true;
  await openDialog(kTooltip, {
    positionableProps: shareOf(seat.getBoundingClientRect(), root.getBoundingClientRect()),
  });
  isExplaining = false;
}

function follow(): void {
  const { now } = gameboard;
  const draft = draftOn(now);
  const key = keyOf(now);
  const isOwn = draft?.seat === now?.seat;
  if (now?.game.id !== opened?.gameId) {
    opened = now && { gameId: now.game.id, at: Date.now() };
    askedFor = undefined;
  }
  if (key && isOwn && askedFor !== key) void askForTile(key);
  if (now && draft && !isOwn) void explainWaiting(now);
  if (isExplaining && !draft) raise('DismissDialog', { name: kTooltip });
}
gameboard.subscribe(follow);
