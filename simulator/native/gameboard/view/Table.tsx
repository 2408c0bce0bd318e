import { memo, type CSSProperties, type Ref } from 'react';
import { columnOf, rowOf, type Layout } from '../../../rules/Layout';
import type { Language } from '../../../rules/letters';
import { kindOf, type Move } from '../../../rules/Move';
import { newTilesOf } from '../../../rules/replay';
import { art } from '../art';
import { kTileDelay, type Board } from '../Gameboard';
import { offsetOf, type Measures } from '../measures';
import { bonusLabel } from '../texts';
import { Ring } from './Ring';
import { faceOf } from './Tile';

type TableProps = {
  readonly board: Board;
  readonly measures: Measures;
  readonly uiLanguage: Language;
  readonly lens: Ref<HTMLDivElement>;
  readonly selected: number | undefined;
};

/** The board with all that lies on it. `Drag` moves its parts by their names while a tile is under the finger. */
export function Table({ board, measures, uiLanguage, lens, selected }: TableProps) {
  const { position, draft, game } = board;
  const { layout, language, squares } = position;
  const last = lastPlayed(game.moves);
  const golden = last ? lineOf(last, layout) : [];
  const fresh = board.phase === 'playing' && last?.move_index === position.moveCount - 1 ? golden : [];
  const at = (square: number): CSSProperties => ({
    left: offsetOf(measures, columnOf(layout, square)),
    top: offsetOf(measures, rowOf(layout, square)),
  });
  return (
    <div className="lens" ref={lens} style={{ width: measures.width, height: measures.height }}>
      <div data-part="pan">
        <div data-part="zoom">
          <Squares layout={layout} measures={measures} language={uiLanguage} />
          <i className="beam across" data-part="row" hidden />
          <i className="beam down" data-part="column" hidden />
          {squares.map((tile, square) => {
            if (!tile) return null;
            const order = fresh.indexOf(square);
            const kind = golden.includes(square) ? 'gold' : '';
            const style = { ...at(square), '--delay': `${order * kTileDelay}ms` } as CSSProperties;
            return (
              <BoardTile key={square} {...{ tile, language, style }} kind={`${kind} ${order >= 0 ? 'fresh' : ''}`} />
            );
          })}
          {draft.laid.map(({ square, tile }) => (
            <BoardTile
              key={`laid-${square}`}
              {...{ tile, language }}
              style={at(square)}
              kind={square === selected ? 'mine selected' : 'mine'}
              name={`square-${square}`}
            />
          ))}
          <Ring board={board} measures={measures} />
          <i className="aim" data-part="aim" hidden />
        </div>
      </div>
    </div>
  );
}

type BoardTileProps = { tile: string; language: Language; style: CSSProperties; kind: string; name?: string };

function BoardTile({ tile, language, style, kind, name }: BoardTileProps) {
  const { letter, points } = faceOf(tile, language);
  return (
    <span className={`tile ${kind}`} style={style} data-tile={name}>
      {letter}
      <sub>{points}</sub>
    </span>
  );
}

/** They never change while a game is open. */
const Squares = memo(function Squares({
  layout,
  measures,
  language,
}: {
  layout: Layout;
  measures: Measures;
  language: Language;
}) {
  return layout.bonuses.map((bonus, square) => {
    if (layout.blocked.has(square)) return null;
    const style = {
      left: offsetOf(measures, columnOf(layout, square)),
      top: offsetOf(measures, rowOf(layout, square)),
    };
    return (
      <i key={square} className={`square ${bonus ?? ''}`} style={style} data-square={square}>
        {bonus
          ? bonusLabel(bonus, language)
          : square === layout.start && <img src={art('image_start_square')} alt="" />}
      </i>
    );
  });
});

export const lastPlayed = (moves: readonly (Move | null | undefined)[] = []): Move | undefined =>
  moves.findLast(move => move && kindOf(move) === 'play') ?? undefined;

const lineOf = (move: Move, layout: Layout): number[] =>
  newTilesOf(move, layout, Array<string>(layout.bonuses.length).fill('')).map(({ square }) => square);
