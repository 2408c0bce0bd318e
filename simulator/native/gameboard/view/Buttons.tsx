/*
 * Makes the buttons for a turn and whatever stands where the play button does. The acts come back
 * in two groups, so that the caller can lay them out apart. The play button's place goes through
 * the states of the board in order: an offered move, a draft of tiles, waiting, and at last the
 * button itself. Labels come from the text function, and presses go to the gameboard, a sheet or
 * the function that plays.
 */
import type { ReactNode } from 'react';
import { art } from '../art';
import { isOwnTurn, type Board } from '../Board';
import type { Gameboard } from '../Gameboard';
import { isOfRivals } from '../gameTypeOf';
import { offerAnotherMove } from '../ladder/anotherMove';
import { opponentOf } from '../players';
import { timeLeft } from '../timeLeft';
import { playWithSticker } from '../stickers';
import type { Sheet } from './Sheets';
import type { BoardText } from '../texts';
import type { Anchor } from '../tips';
import { UnreadCount } from './Tools';

type ActProps = {
  icon: string;
  name: string;
  onPress: () => void;
  isOff?: boolean;
  /**
   * Drawn inside the piece, over the icon, and not read out, since the button's label replaces its
   * content.
   */
  badge?: ReactNode;
  /** The name by which tips find the button. */
  about?: Anchor;
};

export const Act = ({ icon, name, onPress, isOff = false, badge, about }: ActProps) => (
  <button className="act" data-about={about} disabled={isOff} onClick={onPress} aria-label={name}>
    <span className="piece pale">
      <img src={art(icon)} alt="" draggable={false} />
      {badge}
    </span>
    <span className="caption">{name}</span>
  </button>
);

type ButtonsProps = {
  readonly board: Board;
  readonly gameboard: Gameboard;
  readonly text: BoardText;
  /**
   * Passed on as it is to word the time left. The captions come from the text function instead.
   */
  readonly language: string;
  /** Otherwise they are behind "More". */
  readonly hasTools: boolean;
  readonly open: (sheet: Sheet) => void;
};

/** What a player can do with a turn. */
export function actsFor({
  board,
  gameboard,
  text,
  hasTools,
  open,
}: ButtonsProps): Readonly<Record<'turn' | 'tiles', ReactNode>> {
  // Shuts swap and pass outside the player's own turn. More, recall and shuffle stay open.
  const isFree = isOwnTurn(board);
  // One laid tile is enough to put recall where shuffle was, so the two never show together.
  const hasLaid = board.draft.laid.length > 0;
  // Swap is also off when the bag is empty, even on the player's turn.
  return {
    turn: (
      <>
        <Act
          icon="icon_more"
          name={text('more')}
          about="more"
          badge={!hasTools && <UnreadCount />}
          onPress={() => open('more')}
        />
        <Act
          icon="icon_swap"
          name={text('swap')}
          about="swap"
          isOff={!isFree || board.position.bag.length === 0}
          onPress={() => open('swap')}
        />
        <Act icon="icon_pass" name={text('pass')} isOff={!isFree} onPress={() => open('pass')} />
      </>
    ),
    tiles: hasLaid ? (
      <Act icon="icon_recall" name={text('recall')} onPress={gameboard.recall} />
    ) : (
      <Act icon="icon_shuffle" name={text('shuffle')} onPress={gameboard.shuffle} />
    ),
  };
}

/** On the other's turn the time left stands in its place. */
export function PlayButton({ board, text, language }: ButtonsProps) {
  // The order of the checks below matters: an offered move comes before a draft, and both come
  // before the question of whose turn it is.
  const { position, seat, phase } = board;
  if (position.isMoveOffered && phase === 'resting')
    return (
      <button className="piece go out" onClick={() => void offerAnotherMove(board)}>
        {text('outOfMoves')}
      </button>
    );
  if (position.draft && phase === 'resting') return <Drafting {...{ board, text }} />;
  // A phase other than resting shows the waiting line even if the turn is already the player's, so
  // nothing can be played in the meantime.
  if (position.turn !== seat || phase !== 'resting') {
    // Games of rivals name the opponent and stop there, with neither the time left nor the unsent
    // note.
    if (isOfRivals(board.game)) return <p className="waiting">{text('move', opponentOf(board).name)}</p>;
    const time = timeLeft(board.game, language);
    // An id of 0 on the last move marks it as not yet sent. The note then takes the place of the
    // time left.
    const isUnsent = phase === 'resting' && board.game.moves?.at(-1)?.id === 0;
    return (
      <p className="waiting">
        {text('move', opponentOf(board).name)}
        {isUnsent ? <small>{text('unsent')}</small> : time && <small>{text('left', time)}</small>}
      </p>
    );
  }
  return <GoButton {...{ board, text }} onPlay={() => void playWithSticker(board)} />;
}

/** Nobody can play before the new tiles are taken. */
function Drafting({ board, text }: Pick<ButtonsProps, 'board' | 'text'>) {
  const { name } = opponentOf(board);
  // The draft's seat tells who is to take a tile. If it is not the player's, the line says that
  // the other takes one, otherwise that the other waits for the player.
  if (board.position.draft?.seat !== board.seat) return <p className="waiting">{text('takesTile', name)}</p>;
  return (
    <p className="waiting">
      {text('waits', name)}
      <small>{text('forYourTile')}</small>
    </p>
  );
}

type GoButtonProps = Pick<ButtonsProps, 'board' | 'text'> & { readonly onPlay: () => void };

/**
 * The same condition opens the button and shows the points, so a word that cannot be played shows
 * no gain.
 */
export const GoButton = ({ board, text, onPlay }: GoButtonProps) => (
  <button className="piece go" disabled={!board.canPlay} onClick={onPlay} aria-label={text('play')}>
    {text('play')}
    {board.canPlay && <b className="gain">{board.spelling?.points}</b>}
  </button>
);
