import { Fragment, type ReactNode } from 'react';
import { art } from '../art';
import type { Board } from '../Board';
import { otherSeat, type Seat } from '../../../rules/replay';
import { TurnClock } from '../../rivals/view/TurnClock';
import { pictureOf, playersOf, type Face } from '../players';
import type { BoardText } from '../texts';
import { Streak } from './Streak';

type SeatProps = {
  readonly face: Face;
  readonly score: number;
  readonly isNow: boolean;
  readonly isRight?: boolean;
  readonly hasWon: boolean;
  readonly hasClock: boolean;
  readonly text: BoardText;
};

function SeatOf({ face, score, isNow, isRight, hasWon, hasClock, text }: SeatProps) {
  return (
    <div
      className={`seat ${isRight ? 'right' : ''} ${isNow ? 'now' : ''}`}
      data-seat={isRight ? 'theirs' : 'own'}
      data-about={isRight ? undefined : 'points'}
      aria-current={isNow}
    >
      {hasWon && <img className="crown" src={art('icon_crown')} alt="" />}
      <Avatar face={face} />
      <span className="who">
        <Name name={face.name} />
        <b>{score}</b>
      </span>
      {isRight && <Streak text={text} />}
      {hasClock && <TurnClock playerId={face.id} text={text} />}
    </div>
  );
}

/** A word that has no room is left out: “Chiara M” becomes “Chiara”. */
export const Name = ({ name }: Pick<Face, 'name'>) => (
  <span className="name">
    {name.split(' ').map((word, index) => (
      <Fragment key={index}>
        {index > 0 && ' '}
        <span>{word}</span>
      </Fragment>
    ))}
  </span>
);

export const Avatar = ({ face }: { face: Face }) => (
  <span className={face.frame ? 'avatar framed' : 'avatar'}>
    <span aria-hidden>{face.name.slice(0, 1)}</span>
    {/* The first letter stands behind it. */}
    <img
      key={pictureOf(face)}
      src={pictureOf(face)}
      alt=""
      draggable={false}
      onError={({ currentTarget }) => (currentTarget.hidden = true)}
    />
    {face.frame && <img className="frame" src={face.frame} alt="" draggable={false} />}
    {face.isOnline && <i className="online" />}
  </span>
);

type SeatsProps = { board: Board; text: BoardText; back: ReactNode; children: ReactNode };

/** Both players, and between them the bag with what is left in it. */
export function Seats({ board, text, back, children }: SeatsProps) {
  const { position, seat, phase } = board;
  const faces = playersOf(board);
  const isOver = !!position.result && phase === 'resting';
  const scores = shownScores(board);
  const isNow = (each: Seat) =>
    isOver ? position.result!.winner === each || position.result!.winner === undefined : isMoving(board, each);
  const seatFor = (each: Seat, isRight = false) => (
    <SeatOf
      face={faces[each]}
      text={text}
      score={scores[each]}
      isNow={isNow(each)}
      isRight={isRight}
      // What the player chooses against the clock has one of its own.
      hasClock={!isOver && !(each === seat && position.draft)}
      hasWon={isOver && position.result!.winner === each}
    />
  );
  return (
    <header className="seats">
      {back}
      {seatFor(seat)}
      {children}
      {seatFor(otherSeat(seat), true)}
    </header>
  );
}

/** While a word is being played, the light stays with its player, and also while they take new tiles. */
const isMoving = ({ position, phase }: Board, seat: Seat): boolean =>
  phase === 'playing' || position.draft ? position.turn !== seat : position.turn === seat;

/** The points of a word that is being played are still on their way. */
function shownScores({ position, phase, game }: Board): readonly [number, number] {
  const move = game.moves?.[position.moveCount - 1];
  if (phase !== 'playing' || !move) return position.scores;
  return position.scores.map((score, seat) => (seat === position.turn ? score : score - move.points)) as [
    number,
    number,
  ];
}
