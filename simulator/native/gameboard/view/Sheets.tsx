/*
 * Shows the one question or menu that is open over the board and passes the answer on. The parent
 * holds which sheet is open: `Sheets` picks the content for it and wraps it in a `SheetFrame`, and
 * `open(undefined)` closes it again. Passing, swapping and naming a blank go through `gameboard`,
 * while resigning goes through `askToResign`.
 */
import { useState, type ReactNode } from 'react';
import { alphabetOf } from '../../../rules/letters';
import type { Board } from '../Board';
import type { Gameboard } from '../Gameboard';
import { askToResign } from '../questions';
import type { BoardText } from '../texts';
import { Hindsight } from './Hindsight';
import { RackChoice, tilesAt } from './RackChoice';
import { SheetFrame } from './SheetFrame';
import { SwapPlus } from './SwapPlus';
import { Tile } from './Tile';
import { TilesOfGame } from './TilesOfGame';
import { Tools } from './Tools';

/** What the board asks before it acts. A blank asks for its letter, by the square that it lies on. */
export type Sheet =
  | 'more'
  | 'swap'
  | 'pass'
  | 'hindsight'
  | { readonly blankOn: number }
  /** With the supercharge chosen, or without. */
  | { readonly swapPlus: 'plain' | 'supercharged' };

/**
 * Told by exclusion, so a kind that is added to `Sheet` counts as being about the turn unless it
 * is listed here.
 */
export const isAboutTurn = (sheet: Sheet): boolean => sheet !== 'more' && sheet !== 'hindsight';

export type SheetsProps = {
  readonly sheet: Sheet;
  readonly board: Board;
  readonly gameboard: Gameboard;
  readonly text: BoardText;
  readonly hasTools: boolean;
  readonly open: (sheet: Sheet | undefined) => void;
};

export function Sheets(props: SheetsProps) {
  const { sheet, text, open } = props;
  const frame = (title: string, content: ReactNode) => (
    <SheetFrame title={title} close={() => open(undefined)}>
      {content}
    </SheetFrame>
  );
  if (sheet === 'hindsight') return frame(text('hindsight'), <Hindsight {...props} />);
  // The object forms are told apart by their key. This check has to come first, since `in` throws
  // on a string.
  if (typeof sheet === 'object') {
    if ('blankOn' in sheet) return frame(text('chooseLetter'), <Letters {...props} square={sheet.blankOn} />);
    return frame(text('swapPlus'), <SwapPlus {...props} isRecommended={sheet.swapPlus === 'supercharged'} />);
  }
  if (sheet === 'swap') return frame(text('chooseTiles'), <SwapTiles {...props} />);
  if (sheet === 'more') return frame(text('more'), <More {...props} />);
  // Only `'pass'` is left here. A new string in `Sheet` would show the pass question too, until it
  // gets a line of its own above.
  return frame(text('passQuestion'), <Pass {...props} />);
}

const Pass = ({ gameboard, open, text }: SheetsProps) => (
  <>
    <p>{text('passHint')}</p>
    <div className="choices">
      <button className="piece pale" onClick={() => open(undefined)}>
        {text('cancel')}
      </button>
      <button
        className="piece"
        onClick={() => {
          gameboard.pass();
          open(undefined);
        }}
      >
        {text('pass')}
      </button>
    </div>
  </>
);

/**
 * Once the game has a result, the tile styles are gone and resigning is disabled; the tools, where
 * they are shown, and cancel remain.
 */
const More = ({ open, text, hasTools, board }: SheetsProps) => (
  <>
    {!hasTools && <Tools text={text} board={board} open={open} />}
    {!board.position.result && <TilesOfGame gameId={board.game.id} text={text} />}
    <div className="choices">
      <button className="piece pale" onClick={() => open(undefined)}>
        {text('cancel')}
      </button>
      <button
        className="piece red"
        disabled={!!board.position.result}
        onClick={() => {
          open(undefined);
          void askToResign(board);
        }}
      >
        {text('resign')}
      </button>
    </div>
  </>
);

function Letters({ board, gameboard, square, open }: SheetsProps & { square: number }) {
  const { language } = board.position;
  const choose = (letter: string) => {
    // Gives the letter to the tile on this square alone: with square 112 and Q, `{ square: 112,
    // tile: '?' }` becomes `{ square: 112, tile: 'q' }`. The other tiles are returned as they are.
    const name = (tile: { square: number; tile: string }) =>
      tile.square === square ? { square, tile: letter.toLowerCase() } : tile;
    gameboard.sort(draft => ({ ...draft, laid: draft.laid.map(name) }));
    open(undefined);
  };
  return (
    <div className="letters">
      {alphabetOf(language)
        .split('')
        .map(letter => (
          <button key={letter} className="bare" onClick={() => choose(letter)} aria-label={letter}>
            <Tile tile={letter.toLowerCase()} language={language} />
          </button>
        ))}
    </div>
  );
}

function SwapTiles({ board, gameboard, text, open }: SheetsProps) {
  // Numbers that stand for tiles of the rack, not letters; `tilesAt` turns them into tiles when
  // the swap is made. The button is disabled while the list is empty, so `swap` runs with at least
  // one.
  const [chosen, setChosen] = useState<readonly number[]>([]);
  const swap = () => {
    gameboard.swap(tilesAt(board, chosen));
    open(undefined);
  };
  return (
    <>
      {/* Who plays alone has all turns. */}
      {!board.game.is_solo && <p>{text('swapHint')}</p>}
      <RackChoice {...{ board, text, chosen, setChosen }} />
      <div className="choices">
        <button className="piece pale" onClick={() => open(undefined)}>
          {text('cancel')}
        </button>
        <button className="piece" disabled={chosen.length === 0} onClick={swap}>
          {chosen.length > 0 ? text('swapTiles', chosen.length) : text('swap')}
        </button>
      </div>
    </>
  );
}
