/*
 * Lets the player pick tiles by slot, with the choice itself held by the parent. Pressing a tile
 * adds or removes its slot, and `tilesAt` later turns the slots into tiles.
 */
import type { Board } from '../Board';
import type { BoardText } from '../texts';
import { Tile } from './Tile';

/**
 * Slots here index the rack of the position, not the draft's order that `Rack` shows, and each
 * must hold a tile.
 */
export const tilesAt = ({ position, seat }: Board, slots: readonly number[]): string[] =>
  slots.map(slot => position.racks[seat][slot]!);

type RackChoiceProps = {
  readonly board: Board;
  readonly text: BoardText;
  readonly chosen: readonly number[];
  readonly setChosen: (slots: readonly number[]) => void;
};

/** The player's tiles, of which as many can be chosen as the bag can replace. */
export function RackChoice({ board, text, chosen, setChosen }: RackChoiceProps) {
  const { position, seat } = board;
  // Choosing slots keeps two equal tiles apart. With 2 tiles in the bag a third choice is
  // disabled, while the chosen ones can still be put back.
  const toggle = (slot: number) =>
    setChosen(chosen.includes(slot) ? chosen.filter(each => each !== slot) : [...chosen, slot]);
  return (
    <div className="letters">
      {position.racks[seat].map((tile, slot) => (
        <button
          key={slot}
          className="bare"
          aria-pressed={chosen.includes(slot)}
          disabled={!chosen.includes(slot) && chosen.length >= position.bag.length}
          onClick={() => toggle(slot)}
          aria-label={tile === '?' ? text('blank') : tile}
        >
          <Tile tile={tile} language={position.language} kind={chosen.includes(slot) ? 'mine' : undefined} />
        </button>
      ))}
    </div>
  );
}
