/*
 * Lays out the player's tiles by the slots of the draft, with their points, any boost bonus and
 * event marks. Empty slots stay visible behind the tiles. Positions are percentages of the rack's
 * width, so a change of order only changes `left` and `--slot` on buttons that stay the same
 * elements.
 */
import type { CSSProperties, Ref } from 'react';
import type { Board } from '../Board';
import { PointMark } from './PointMark';
import type { BoardText } from '../texts';
import { faceOf } from './Tile';
import { useOwnTileLook } from './tileLook';

type RackProps = {
  readonly board: Board;
  readonly rack: Ref<HTMLDivElement>;
  /** The slot whose tile waits for a square. */
  readonly selected: number | undefined;
  readonly text: BoardText;
};

/** The player's own tiles. Each slides to its new slot when their order changes. */
export function Rack({ board, rack, selected, text }: RackProps) {
  const { slots } = board.draft;
  const { boost, language } = board.position;
  // A boost counts only for the seat that has it; for the other player's, or a tile outside it,
  // the bonus is 0 and stays hidden.
  const bonusOf = (tile: string) => (boost?.seat === board.seat && boost.tiles.includes(tile) ? boost.points : 0);
  const { className, style } = useOwnTileLook();
  // Numbers equal tiles from left to right: E, A, E get the keys E1, A1 and E2. Sorting by these
  // keys further down keeps the elements in the same order in the document while their slots
  // change, so they can slide and are not moved about.
  const seen = new Map<string, number>();
  // Drops empty slots but keeps each tile's real slot number, which its position and `data-tile`
  // need.
  const tiles = slots.flatMap((tile, slot) => {
    if (tile === undefined) return [];
    const count = (seen.get(tile) ?? 0) + 1;
    seen.set(tile, count);
    return { tile, slot, key: `${tile}${count}` };
  });
  return (
    <div className="rack" role="group" aria-label={text('rack')} data-part="rack" data-about="rack" style={style}>
      <div ref={rack} data-slots={slots.length}>
        {slots.map((_tile, slot) => (
          <i key={slot} className="slot" style={{ left: `${(slot / slots.length) * 100}%` }} />
        ))}
        {tiles
          .toSorted((a, b) => a.key.localeCompare(b.key))
          .map(({ tile, slot, key }) => {
            // A blank has no letter, so its label falls back to the text for it.
            const { letter, points } = faceOf(tile, language);
            const bonus = bonusOf(tile);
            return (
              <button
                key={key}
                className={`tile ${className} ${slot === selected ? 'selected' : ''}`}
                style={{ left: `${(slot / slots.length) * 100}%`, '--slot': slot } as CSSProperties}
                data-tile={`slot-${slot}`}
                aria-pressed={slot === selected}
                aria-label={bonus ? `${letter} +${bonus}` : letter || text('blank')}
              >
                {letter}
                <sub>{points}</sub>
                {bonus > 0 && <span className="bonus">+{bonus}</span>}
                <PointMark place={`slot-${slot}`} />
              </button>
            );
          })}
      </div>
    </div>
  );
}
