/*
 * Counts down the seconds of one player's turn. The end of the turn comes from rivalBoards,
 * already converted to this device's clock, and a local timer moves the display between changes of
 * that store. For a player whose time is not running it renders nothing.
 */
import { useEffect, useState, useSyncExternalStore, type CSSProperties } from 'react';
import type { BoardText } from '../../gameboard/texts';
import { rivalBoards } from '../RivalBoards';

const kSecond = 1000;
/** In milliseconds: from here on it is red. */
const kHurry = 5 * kSecond;

/** What is left of a player's turn, at their seat. */
export function TurnClock({ playerId, text }: { readonly playerId: number; readonly text: BoardText }) {
  const clock = useSyncExternalStore(rivalBoards.subscribe, () => rivalBoards.clock);
  // A plain number, so the effect below restarts only when the end itself changes, not with each
  // new clock object.
  const endsAt = clock?.userId === playerId ? clock.endsAt : undefined;
  const [now, setNow] = useState(Date.now);
  // Ticks once at once, since `now` may date from long before this turn began. Four ticks a second
  // keep the shown number from lagging noticeably behind the true one.
  useEffect(() => {
    if (endsAt === undefined) return undefined;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, kSecond / 4);
    return () => clearInterval(timer);
  }, [endsAt]);
  if (!clock || endsAt === undefined) return null;
  const left = Math.max(0, endsAt - now);
  // Rounded up: 4200 ms left show as 5, and 0 appears only when the time is really over.
  const seconds = Math.ceil(left / kSecond);
  // The share of the turn still left, for the styles: 12500 of 50000 ms give 0.25. The cast is
  // needed because CSSProperties knows no custom properties.
  const style = { '--left': left / clock.duration } as CSSProperties;
  return (
    <span
      className={left <= kHurry ? 'turn-clock late' : 'turn-clock'}
      style={style}
      role="timer"
      aria-label={text('secondsLeft', seconds)}
    >
      {seconds}
    </span>
  );
}
