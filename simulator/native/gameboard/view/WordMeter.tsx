/*
 * Draws a bar for the share that the laid word's points have in those of the best word. An effect
 * asks the power-ups to find that word, and the result comes back through their subscription.
 */
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { pointsOfBoost } from '../../../rules/boost';
import { dataCache } from '../dataCache';
import { isOwnTurn, type Board } from '../Board';
import { meter } from '../meter';
import { powerUps } from '../powerUps';
import type { BoardText } from '../texts';

/** Shows how near the laid word comes to the best one. */
export function WordMeter({ board, text }: { board: Board; text: BoardText }) {
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.GameboardWordStrengthMeterConfig);
  const best = useSyncExternalStore(powerUps.subscribe, () => powerUps.now.help?.bestWord?.points);
  const { isActive = false, shouldShowReminder = false } = told ?? {};
  const isOwn = isOwnTurn(board);
  const { moveCount } = board.position;
  const measure = useEffectEvent(() => {
    if (isActive && isOwn) void powerUps.findHelp(board);
  });
  // The effect event reads the newest board without depending on it, so laying a tile starts no
  // new search; another turn, game or move count does.
  useEffect(() => measure(), [isActive, isOwn, board.game.id, moveCount]);
  useEffect(() => {
    if (shouldShowReminder && isOwn) meter.remind();
  }, [shouldShowReminder, isOwn]);
  const { laid, tileBoost } = board.draft;
  const points = (board.spelling?.points ?? 0) - pointsOfBoost(tileBoost, laid);
  // While no best word is known the bar stays empty, which also avoids dividing by zero. 18 points
  // against 24 give 0.75, and anything above the best stops at 1.
  const strength = board.canPlay && best ? Math.min(1, points / best) : 0;
  // Stands after the hooks, which have to run in the same order on every render.
  if (!isActive || !isOwn) return null;
  return (
    <div className="meter" role="meter" aria-label={text('meter')} aria-valuenow={Math.round(strength * 100)}>
      <i style={{ clipPath: `inset(0 ${100 - strength * 100}% 0 0 round 4px)` }} />
    </div>
  );
}
