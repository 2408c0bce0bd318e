/*
 * Celebrates or consoles in a dialog when a game has just ended, before the board with its result
 * is seen. The wording comes from `headlineOf` and `remarkOf`, so it agrees with the result sheet.
 * A first win gets its own remark and picture; that is settled on mounting and needs the
 * statistics to say outright that there was no win before, so missing statistics don't count as
 * one. The footer hands control back through the two callbacks.
 */
import { useState } from 'react';
import { Images } from '@/assets/images';
import { otherSeat } from '../../../rules/replay';
import { art } from '../art';
import { dataCache } from '../dataCache';
import type { Board } from '../Board';
import { playersOf } from '../players';
import type { BoardText } from '../texts';
import { bestOf, headlineOf, remarkOf } from './Result';
import { Avatar, Name } from './Seats';
import { Word } from './Tile';
import { useFocusHere } from './useFocusHere';
import { WayOn } from './WayOn';

type MomentProps = {
  readonly board: Board;
  readonly text: BoardText;
  readonly onRematch: () => void;
  readonly onSeeBoard: () => void;
};

/** Comes once, when a game ends before the player's eyes: first the joy, then the board with its result. */
export function Moment({ board, text, onRematch, onSeeBoard }: MomentProps) {
  const { position, seat } = board;
  // The game must be over by now. With a tie `winner` is undefined: `hasWon` is then false, yet
  // both seats are highlighted.
  const { winner } = position.result!;
  const hasWon = winner === seat;
  const faces = playersOf(board);
  // Undefined when the player has laid no word, and then that part is left out.
  const best = bestOf(board, seat);
  const moment = useFocusHere();
  // Soon the statistics count this one, too.
  const [isFirstWin] = useState(() => hasWon && dataCache.now.GameboardCurrentUserDataModel?.hasWon === false);
  return (
    <section
      className={hasWon ? 'moment won' : 'moment'}
      role="dialog"
      aria-modal
      aria-label={headlineOf(board, text)}
      tabIndex={-1}
      ref={moment}
    >
      <i className="rays" />
      {hasWon && <img className="confetti" src={art('image_confetti')} alt="" />}
      <header>
        <h1>{headlineOf(board, text)}</h1>
        <p>{isFirstWin ? text('firstWin') : remarkOf(board, text)}</p>
      </header>
      <img
        className="otto"
        src={isFirstWin ? Images.image_first_win.uri : art(hasWon ? 'image_winner' : 'image_wink')}
        alt=""
      />
      <div className="both">
        {[seat, otherSeat(seat)].map(each => (
          <div key={each} className={winner === undefined || winner === each ? 'seat now' : 'seat'}>
            <Avatar face={faces[each]} />
            <span className="who">
              <Name name={faces[each].name} />
              <b>{position.scores[each]}</b>
            </span>
          </div>
        ))}
      </div>
      {best && (
        <div className="own-best">
          {text('yourBest')}
          <Word word={best.text ?? ''} language={position.language} points={best.points} />
        </div>
      )}
      <footer>
        <WayOn className="piece white" {...{ text, onRematch }} />
        <button className="bare" onClick={onSeeBoard}>
          {text('seeBoard')}
        </button>
      </footer>
    </section>
  );
}
