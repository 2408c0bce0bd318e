import { useCallback, useEffect, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { dataCache } from '../dataCache';
import type { Gameboard } from '../Gameboard';
import { goalsOnBoard } from '../goals';
import { measure, type Frame } from '../measures';
import { layoutOf } from './positions';
import { isAboutTurn, type Sheet } from './Sheets';
import { useDragging } from './useDragging';
import { useFrame } from './useFrame';

/** What the board's styles read. */
export const lengthsOf = (frame: Frame | undefined, more: Readonly<Record<string, number>> = {}) =>
  Object.fromEntries(
    Object.entries({ '--top': frame?.top ?? 0, '--bottom': frame?.bottom ?? 0, ...more }).map(([name, length]) => [
      name,
      `${length}px`,
    ]),
  );

/** A board with room to be drawn in, the tile under the finger and the question before the player. */
export function useBoardView(gameboard: Gameboard) {
  const board = useSyncExternalStore(gameboard.subscribe, () => gameboard.now);
  const [frameRef, frame] = useFrame();
  const [sheet, setSheet] = useState<Sheet>();
  const hasGoals = useSyncExternalStore(dataCache.subscribe, () => goalsOnBoard() !== undefined);
  const layout = board?.position.layout;
  const measures = useMemo(() => layout && frame && measure(frame, layout), [frame, layout]);
  const { rootRef, rackRef, lensRef, selected } = useDragging(gameboard, measures, setSheet);
  const root = useCallback(
    (element: HTMLElement | null) => {
      frameRef(element);
      rootRef.current = element;
    },
    [frameRef, rootRef],
  );

  // A question ends with the game that it was asked in.
  useEffect(() => () => setSheet(undefined), [board?.game.id]);
  // The player's other device may have played: what asks about this turn goes.
  useEffect(() => () => setSheet(open => (open && isAboutTurn(open) ? undefined : open)), [board?.position.moveCount]);
  useEffect(() => gameboard.hold('sheet', sheet !== undefined), [gameboard, sheet]);
  useLayoutEffect(() => {
    if (rootRef.current) gameboard.setLayout(layoutOf(rootRef.current));
  }, [gameboard, rootRef, frame, board?.game.id, hasGoals]);

  const style = measures && lengthsOf(frame, { '--square': measures.square, '--width': measures.width });
  const selectedSquare = selected && 'square' in selected ? selected.square : undefined;
  const selectedSlot = selected && 'slot' in selected ? selected.slot : undefined;
  return { board, measures, root, rackRef, lensRef, selectedSquare, selectedSlot, sheet, setSheet, style };
}
