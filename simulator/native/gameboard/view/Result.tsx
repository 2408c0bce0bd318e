/*
 * Tells how a game ended and offers what to do next. `headlineOf` and `remarkOf` derive the
 * wording from the last move, the winner and the scores, and `bestOf` finds a seat's best word;
 * the closing dialogs use them too. The sheet itself then branches: a ladder game gets the
 * ladder's choices, any other one chat, rematch and sharing.
 */
import type { CSSProperties } from 'react';
import { kindOf, type Move } from '../../../rules/Move';
import { otherSeat, seatOf, type Seat } from '../../../rules/replay';
import { art } from '../art';
import type { Board } from '../Board';
import { isOnLadder } from '../ladder/ladderGame';
import { opponentOf } from '../players';
import type { BoardText } from '../texts';
import { LadderChoices } from './LadderWays';
import { sayingOf } from './LastWord';
import { Word } from './Tile';
import { openChat } from './Tools';
import { WayOn } from './WayOn';

/**
 * Gaps in the move list are skipped. Of equal scores the earlier word wins, as the sort is stable,
 * and it works on a copy, so the game's own order stays.
 */
export const bestOf = ({ game }: Board, seat: Seat): Move | undefined =>
  (game.moves ?? [])
    .filter((move): move is Move => !!move && kindOf(move) === 'play' && seatOf(game, move.user_id) === seat)
    .toSorted((a, b) => b.points - a.points)[0];

/** Who has won, and by how much. Nobody has won a game that was declined. */
export function headlineOf(board: Board, text: BoardText): string {
  const { game, position, seat } = board;
  const last = game.moves?.at(-1);
  // Comes before the winner is looked at, or a declined game would be announced as won, lost or
  // tied.
  if (last && kindOf(last) === 'decline') return sayingOf(board, last, text);
  const { winner } = position.result!;
  const lead = position.scores[seat] - position.scores[otherSeat(seat)];
  if (winner === undefined) return text('tie');
  // The winner need not be ahead, for instance when the other one resigns. The margin is named
  // only when it fits: 310 to 298 is a win by 12, while 200 to 250 is just a win.
  if (winner === seat) return lead > 0 ? text('youWinBy', lead) : text('youWin');
  const { name } = opponentOf(board);
  // The lead is negative here, so the sign is turned to give a plain margin.
  return lead < 0 ? text('youLoseBy', name, -lead) : text('theyWin', name);
}

/** How it came to that, where it was not by playing on. */
export function remarkOf(board: Board, text: BoardText): string {
  const last = board.game.moves?.at(-1);
  // A game without moves counts as played out, too.
  const isPlayedOut = !last || ['over', 'draw'].includes(kindOf(last));
  // The headline has already said that it was declined, so the remark stays empty.
  if (!isPlayedOut) return kindOf(last) === 'decline' ? '' : sayingOf(board, last, text);
  // False for a tie, which leaves out the words about next time.
  const hasLost = board.position.result!.winner === otherSeat(board.seat);
  return hasLost ? `${text('whatGame')} ${text('nextTime')}` : text('whatGame');
}

type ResultProps = {
  readonly board: Board;
  readonly text: BoardText;
  readonly onRematch: () => void;
  /** There is only room for the result itself. */
  readonly isLow: boolean;
};

/** Slides up over the rack when a game has ended. */
export function Result({ board, text, onRematch, isLow }: ResultProps) {
  const { seat } = board;
  // Own seat first, in the same order as `titles`. A seat without a word keeps its undefined
  // entry, so the other's index still finds the right title.
  const best = ([seat, otherSeat(seat)] as const).map(each => bestOf(board, each));
  // Not every browser lets a page share.
  const canShare = 'share' in navigator;
  const share = () => {
    // The own score comes first, whoever has won.
    const scores = ([seat, otherSeat(seat)] as const).map(each => board.position.scores[each]).join(' – ');
    // It fails when the player closes the share sheet.
    navigator.share({ text: `Lorimo: ${headlineOf(board, text)} ${scores}` }).catch(() => {});
  };
  const titles = [text('yourBest'), text('theirBest', opponentOf(board).name)];
  return (
    <section className="result">
      <header>
        <h1>{headlineOf(board, text)}</h1>
        <p>{remarkOf(board, text)}</p>
      </header>
      {!isLow && (
        <div className="best">
          {best.map(
            (move, index) =>
              move && (
                <div key={index} style={{ '--letters': move.text?.length } as CSSProperties}>
                  <Word word={move.text ?? ''} language={board.position.language} points={move.points} />
                  {titles[index]}
                </div>
              ),
          )}
        </div>
      )}
      {isOnLadder(board.game) ? (
        <LadderChoices {...{ board, text }} />
      ) : (
        <div className="choices">
          <button className="piece pale small" aria-label={text('chat')} onClick={openChat}>
            <img src={art('icon_chat_blue')} alt="" />
          </button>
          <WayOn className="piece" hasIcon {...{ text, onRematch }} />
          <button className="piece pale small" aria-label={text('share')} disabled={!canShare} onClick={share}>
            <img src={art('icon_share_blue')} alt="" />
          </button>
        </div>
      )}
    </section>
  );
}
