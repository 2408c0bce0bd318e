import { useEffect, useState, type ReactNode } from 'react';
import { onNativeBack } from '../../../react-native/BackHandler';
import { alphabetOf } from '../../../rules/letters';
import { isOwnTurn, type Board, type Gameboard } from '../Gameboard';
import { askToResign } from '../questions';
import type { textIn } from '../texts';
import { Tile } from './Tile';
import { Tools } from './Tools';

type Text = ReturnType<typeof textIn>;

/** What the board asks before it acts. A blank asks for its letter, by the square that it lies on. */
export type Sheet = 'more' | 'swap' | 'pass' | { readonly blankOn: number };

type SheetsProps = {
  readonly sheet: Sheet;
  readonly board: Board;
  readonly gameboard: Gameboard;
  readonly text: Text;
  readonly hasTools: boolean;
  readonly open: (sheet: Sheet | undefined) => void;
};

/** Dialogs and other screens of the script may lie over the question. */
const isOnTop = () => !!document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('.gameboard .veil');

export function Sheets(props: SheetsProps) {
  const { sheet, text, open } = props;
  const close = () => open(undefined);
  useEffect(
    () =>
      onNativeBack(() => {
        const isAsked = isOnTop();
        if (isAsked) open(undefined);
        return isAsked;
      }),
    [open],
  );
  const frame = (title: string, content: ReactNode) => (
    <div className="veil" onClick={event => event.target === event.currentTarget && close()}>
      <section className="sheet" role="dialog" aria-label={title}>
        <h2>{title}</h2>
        {content}
      </section>
    </div>
  );
  if (typeof sheet === 'object') return frame(text('chooseLetter'), <Letters {...props} square={sheet.blankOn} />);
  if (sheet === 'swap') return frame(text('chooseTiles'), <SwapTiles {...props} />);
  if (sheet === 'more') return frame(text('more'), <More {...props} />);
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

const More = ({ open, text, hasTools, board }: SheetsProps) => (
  <>
    {!hasTools && <Tools text={text} isOwnTurn={isOwnTurn(board)} onUse={() => open(undefined)} />}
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
  const [chosen, setChosen] = useState<readonly number[]>([]);
  const { position, seat } = board;
  const rack = position.racks[seat];
  const toggle = (index: number) =>
    setChosen(chosen.includes(index) ? chosen.filter(each => each !== index) : [...chosen, index]);
  const swap = () => {
    gameboard.swap(chosen.map(index => rack[index]!));
    open(undefined);
  };
  return (
    <>
      <div className="letters">
        {rack.map((tile, index) => (
          <button
            key={index}
            className="bare"
            aria-pressed={chosen.includes(index)}
            disabled={!chosen.includes(index) && chosen.length >= position.bag.length}
            onClick={() => toggle(index)}
            aria-label={tile === '?' ? text('blank') : tile}
          >
            <Tile tile={tile} language={position.language} kind={chosen.includes(index) ? 'mine' : undefined} />
          </button>
        ))}
      </div>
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
