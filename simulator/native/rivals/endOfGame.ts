import { kindOf } from '../../rules/Move';
import type { Board } from '../gameboard/Board';
import { askRivals, openDialog } from '../gameboard/script';
import { gameboard } from '../gameboard/theBoard';
import { raise } from '../RNAppBridge';
import { rivalBoards } from './RivalBoards';

const listeners = new Set<() => void>();
/** The game whose end the player has been told of. */
let toldOf: number | undefined;
let isTelling = false;

/** What comes after the end waits for the banner. */
export const endOfGame = {
  get toldOf(): number | undefined {
    return toldOf;
  },
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

const outcomeOf = ({ position, seat }: Board): 'Lose' | 'Tie' | 'Win' => {
  const { winner } = position.result!;
  return winner === undefined ? 'Tie' : winner === seat ? 'Win' : 'Lose';
};

/** How the other one has gone, if not to the end. */
const farewells = {
  resign: 'WordRivalsOpponentResignedDialog',
  timeout: 'WordRivalsOpponentDisconnectDialog',
} as const;

async function tell(board: Board): Promise<void> {
  const { game } = board;
  const endOfGameType = outcomeOf(board);
  const last = game.moves?.at(-1);
  const farewell = last && endOfGameType === 'Win' && farewells[kindOf(last) as keyof typeof farewells];
  isTelling = true;
  // By the time the sheet has come, the stars are counted.
  raise('QuickPlayEventsPlayed');
  try {
    if (farewell) await openDialog(farewell, {});
    if (gameboard.now?.game.id === game.id) await openDialog('WordRivalsEndOfGameDialog', { endOfGameType });
  } finally {
    isTelling = false;
    toldOf = game.id;
    for (const listener of listeners) listener();
  }
}

let endedId: number | undefined;

function follow(): void {
  const { now } = gameboard;
  const isOver = now && rivalBoards.has(now.game.id) && now.position.result && now.phase === 'resting';
  if (endedId !== undefined && now?.game.id !== endedId) void askRivals('cleanupRivalsModel', { gameId: endedId });
  endedId = isOver ? now.game.id : undefined;
  if (isOver && now.hasJustEnded && toldOf !== now.game.id && !isTelling) void tell(now);
}
gameboard.subscribe(follow);
