/*
 * Builds the board in layers: squares, help marks, played tiles, planned tiles, the tiles of the
 * draft, then the ring, the boosts and the sticker. Tiles and squares get their place from
 * `placeOf`, by square number. Squares and played tiles are memoized, so laying a tile need not
 * draw them again. Who owns a tile and which word is gold is not stored but worked out from the
 * list of moves.
 */
import { memo, type CSSProperties, type Ref } from 'react';
import { boostedIn } from '../../../rules/boost';
import { columnOf, rowOf, type Layout } from '../../../rules/Layout';
import type { Language } from '../../../rules/letters';
import { kindOf, lastPlayed, type Move } from '../../../rules/Move';
import { newTilesOf, seatOf, type PlayedGame, type Seat } from '../../../rules/replay';
import { art } from '../art';
import { kTileDelay, type Board } from '../Board';
import type { Measures } from '../measures';
import { type BoardText, bonusLabel, textIn } from '../texts';
import { BoardTile, placeOf } from './BoardTile';
import { HelpMarks } from './HelpMarks';
import { Ring } from './Ring';
import { useOpponentTileLook, useOwnTileLook } from './tileLook';
import { WordSticker } from './WordSticker';

type TableProps = {
  readonly board: Board;
  readonly measures: Measures;
  /**
   * For labels and the names of bonuses. The letters on the tiles follow `position.language`
   * instead.
   */
  readonly uiLanguage: Language;
  readonly lens: Ref<HTMLDivElement>;
  readonly selected: number | undefined;
  /** A tile of the rack waits for its square. */
  readonly isChoosing: boolean;
};

/** The board with all that lies on it. `Drag` moves its parts by their names while a tile is under the finger. */
export function Table({ board, measures, uiLanguage, lens, selected, isChoosing }: TableProps) {
  const { position, draft, game, phase, planned } = board;
  const { layout, language } = position;
  const own = useOwnTileLook();
  const text = textIn(uiLanguage);
  const boosted = draft.tileBoost ? boostedIn(draft.laid, draft.tileBoost) : [];
  return (
    <div
      className="lens"
      role="group"
      aria-label={text('board')}
      ref={lens}
      style={{ width: measures.width, height: measures.height }}
    >
      <div data-part="pan">
        <div data-part="zoom">
          <Squares {...{ layout, measures, isChoosing }} language={uiLanguage} />
          <i className="beam across" data-part="row" hidden />
          <i className="beam down" data-part="column" hidden />
          <HelpMarks board={board} measures={measures} />
          <PlayedTiles {...{ position, game, measures }} seat={board.seat} isPlaying={phase === 'playing'} />
          {planned?.map(({ square, tile }) => (
            <BoardTile
              key={`planned-${square}`}
              {...{ tile, language }}
              style={placeOf(square, layout, measures)}
              kind="planned"
            />
          ))}
          {draft.laid.map(({ square, tile }) => (
            <BoardTile
              key={`laid-${square}`}
              {...{ tile, language }}
              style={placeOf(square, layout, measures)}
              kind={square === selected ? 'mine selected' : 'mine'}
              look={own}
              name={`square-${square}`}
              label={text('takeBack', tile.toUpperCase(), squareName(square, layout, text))}
            />
          ))}
          <Ring board={board} measures={measures} />
          {boosted.map(({ square }) => (
            <span key={`boost-${square}`} className="boost" style={placeOf(square, layout, measures)}>
              +{draft.tileBoost?.points}
            </span>
          ))}
          <WordSticker board={board} measures={measures} />
          <i className="aim" data-part="aim" hidden />
        </div>
      </div>
    </div>
  );
}

type PlayedTilesProps = Pick<Board, 'position' | 'game' | 'seat'> & {
  /** The last word is being played right now. */
  readonly isPlaying: boolean;
  readonly measures: Measures;
};

/** Drawn anew after a move, and not while the player lays tiles. */
const PlayedTiles = memo(function PlayedTiles({ position, game, seat, isPlaying, measures }: PlayedTilesProps) {
  const { layout, language, squares, moveCount } = position;
  // Both hooks run on each draw, as hooks may not depend on a condition. Index 0 is the player's
  // own look, 1 the opponent's.
  const looks = [useOwnTileLook(), useOpponentTileLook()] as const;
  const owners = ownersOf(game, layout);
  const last = lastPlayed(game.moves);
  const golden = last ? lineOf(last, layout) : [];
  // The word is fresh only if it is the latest move that the position holds: with `moveCount` 7
  // its `move_index` must be 6. Otherwise it is gold and nothing more.
  const fresh = isPlaying && last?.move_index === moveCount - 1 ? golden : [];
  return squares.map((tile, square) => {
    if (!tile) return null;
    // The place in the line sets the delay: the third square has order 2 and waits twice
    // `kTileDelay`. Squares outside the fresh word get -1 and no `fresh` class.
    const order = fresh.indexOf(square);
    const kind = `${golden.includes(square) ? 'gold' : ''} ${order >= 0 ? 'fresh' : ''}`;
    const style = { ...placeOf(square, layout, measures), '--delay': `${order * kTileDelay}ms` } as CSSProperties;
    // A square without a known owner takes the opponent's look, since undefined equals neither
    // seat.
    const look = looks[owners.get(square) === seat ? 0 : 1];
    return <BoardTile key={square} {...{ tile, language, style, kind, look }} />;
  });
});

/** Who has laid each tile. Later words only go through it. */
function ownersOf(game: PlayedGame, layout: Layout): ReadonlyMap<number, Seat> {
  const owners = new Map<number, Seat>();
  for (const move of game.moves ?? []) {
    // The list may have empty entries, and moves other than plays add no owner.
    if (!move || kindOf(move) !== 'play') continue;
    for (const square of lineOf(move, layout)) {
      // The first word over a square keeps it, so the moves must come in the order of play. If one
      // player lays CAT and the other makes it CATS, only the S belongs to the second.
      if (!owners.has(square)) owners.set(square, seatOf(game, move.user_id));
    }
  }
  return owners;
}

/**
 * Rows and columns are counted from 1 when spoken: square 0 is row 1, column 1.
 */
const squareName = (square: number, layout: Layout, text: BoardText): string =>
  text('square', rowOf(layout, square) + 1, columnOf(layout, square) + 1);

/**
 * `memo` compares these by identity. `layout` and `measures` must stay the same objects between
 * draws, or all squares are drawn again.
 */
type SquaresProps = {
  readonly layout: Layout;
  readonly measures: Measures;
  readonly language: Language;
  readonly isChoosing: boolean;
};

/** They never change while a game is open. Those that a chosen tile can go to are buttons, for who cannot see them. */
const Squares = memo(function Squares({ layout, measures, language, isChoosing }: SquaresProps) {
  const text = textIn(language);
  const nameOf = (square: number) => {
    const bonus = layout.bonuses[square] ?? (square === layout.start ? 'start' : undefined);
    const name = squareName(square, layout, text);
    return bonus ? `${name}, ${text(bonus)}` : name;
  };
  return layout.bonuses.map((bonus, square) => {
    // Leaves a gap on the board. The index still counts blocked squares, so the numbers of the
    // others hold.
    if (layout.blocked.has(square)) return null;
    return (
      <i
        key={square}
        className={`square ${bonus ?? ''}`}
        style={placeOf(square, layout, measures)}
        data-square={square}
        {...(isChoosing ? { role: 'button', tabIndex: 0, 'aria-label': nameOf(square) } : { 'aria-hidden': true })}
      >
        {bonus
          ? bonusLabel(bonus, language)
          : square === layout.start && <img src={art('image_start_square')} alt="" />}
      </i>
    );
  });
});

/**
 * Compared with an empty board, so that squares filled by earlier moves count as new too: for CATS
 * made from CAT this gives four squares, not one. The gold word needs all of them, and `ownersOf`
 * sorts out the earlier ones itself.
 */
const lineOf = (move: Move, layout: Layout): number[] =>
  newTilesOf(move, layout, Array<string>(layout.bonuses.length).fill('')).map(({ square }) => square);
