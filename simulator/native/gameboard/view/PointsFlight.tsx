/*
 * Lets the points of a fresh word fly from the board to the player's seat. The label exists only
 * while a played word is in its playing phase, and a layout effect measures both ends and starts
 * the animation.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { kindOf } from '../../../rules/Move';
import { seatOf } from '../../../rules/replay';
import { kFlight, playingTimeOf, type Board } from '../Board';

/** The points of a word that has just been played rise from it to the seat of who played it. */
export function PointsFlight({ board }: { board: Board }) {
  const ref = useRef<HTMLElement>(null);
  const { phase, position, seat, game } = board;
  // The move that led to the position shown. Before the first move the index is -1, which finds
  // nothing.
  const move = game.moves?.[position.moveCount - 1];
  const isShown = phase === 'playing' && !!move && kindOf(move) === 'play';
  const key = isShown ? move.move_index : undefined;
  const isOwn = !!move && seatOf(game, move.user_id) === seat;

  const fly = useEffectEvent(() => {
    const points = ref.current;
    if (key === undefined || !points) return undefined;
    const root = points.closest('.gameboard')!;
    // Measures from the corner of the gameboard, not of the window: x 100, width 40 and a board
    // starting at 20 give 100. A missing element counts as an empty rectangle.
    const middleOf = (selector: string) => {
      const rect = root.querySelector(selector)?.getBoundingClientRect() ?? new DOMRect();
      const { left, top } = root.getBoundingClientRect();
      return `translate(${rect.x + rect.width / 2 - left}px,${rect.y + rect.height / 2 - top}px)`;
    };
    const [from, to] = [middleOf('.fresh'), middleOf(`[data-seat="${isOwn ? 'own' : 'theirs'}"] b`)];
    // The delay is the playing time less the flight, so the points land just as the playing ends.
    // `fill: 'both'` holds them at the word while they wait and at the seat afterwards.
    const animation = points.animate([{ transform: from }, { transform: to }], {
      delay: playingTimeOf(move ?? undefined) - kFlight,
      duration: kFlight,
      easing: 'cubic-bezier(0.65, 0, 0.35, 1)',
      fill: 'both',
    });
    return () => animation.cancel();
  });
  // Runs before the browser paints, so the label isn't seen at its unmoved place. A new move
  // cancels the old flight.
  useLayoutEffect(() => fly(), [key, isOwn]);

  return isShown ? (
    <b className="gain flying" ref={ref}>
      {move.points}
    </b>
  ) : null;
}
