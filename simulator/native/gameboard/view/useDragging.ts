/*
 * Connects touches, clicks and keys on the board with the draft. Dragging goes through `Drag`,
 * pressing through a listener of its own, and both end in the same `tap` and `drop`, which change
 * the draft by `gameboard.sort`. The selected place is React state, mirrored in a ref so that the
 * long-lived handlers see the current one.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { isSlot, moved, takenBack, tileAt, type Place } from '../draft';
import type { Gameboard } from '../Gameboard';
import type { Measures } from '../measures';
import { explainWords } from '../questions';
import { Drag, type DragParts } from './Drag';
import type { Sheet } from './Sheets';
import { faceOf } from './Tile';

/** By the names in the view: `slot-3`, `square-112`. */
const placeNamed = (name: string): Place => {
  // `slot-3` becomes slot 3, and `square-112` square 112.
  const index = Number(name.split('-')[1]);
  return name.startsWith('slot') ? { slot: index } : { square: index };
};

/**
 * Comparing as text is enough, since a place has one key; nothing equals an undefined place.
 */
const isSame = (a: Place, b: Place | undefined) => JSON.stringify(a) === JSON.stringify(b);

/** Lays tiles by dragging them, or with a tap on the tile and one on its square. */
export function useDragging(gameboard: Gameboard, measures: Measures | undefined, open: (sheet: Sheet) => void) {
  const rootRef = useRef<HTMLElement>(null);
  const rackRef = useRef<HTMLDivElement>(null);
  const lensRef = useRef<HTMLDivElement>(null);
  const [selected, setSelected] = useState<Place>();
  // Refreshed after every render, so the handlers below need not be set up again, in the middle of
  // a drag, whenever the size or the selection changes.
  const latest = useRef({ measures, selected });
  useLayoutEffect(() => {
    latest.current = { measures, selected };
  });
  // A yes or no instead of the measures themselves: the effect waits for the first ones but does
  // not start over with each new size.
  const isThere = measures !== undefined;
  const gameId = gameboard.now?.game.id;
  // The cleanup runs when the game changes, so no selection passes over to the next board.
  useEffect(() => () => setSelected(undefined), [gameId]);

  useEffect(() => {
    const root = rootRef.current;
    if (!isThere || !root) return undefined;
    const draft = () => gameboard.now?.draft ?? { slots: [], laid: [] };
    // Only an empty string counts as free: a square outside the board gives undefined and is
    // refused, as is any square once there is a result.
    const canLand = (square: number) =>
      gameboard.now?.position.squares[square] === '' && !gameboard.now.position.result;
    const drop = (from: Place, to: Place) => {
      setSelected(undefined);
      gameboard.sort(before => moved(before, from, to));
      // The draft is read again after the move, to see what lies on the square now.
      if (!isSlot(to) && tileAt(draft(), to) === '?') open({ blankOn: to.square });
    };
    const tap = (place: Place) => {
      const tile = tileAt(draft(), place);
      const { selected: waiting } = latest.current;
      // The order matters: a waiting tile that can go here is laid first, then a laid tile is
      // taken back, and only otherwise does the selection change.
      if (waiting && !isSame(place, waiting) && (isSlot(place) ? tile === undefined : canLand(place.square))) {
        drop(waiting, place);
      } else if (tile !== undefined && !isSlot(place)) gameboard.sort(before => takenBack(before, place.square));
      else {
        if (!waiting && !isSlot(place) && gameboard.now?.position.squares[place.square]) {
          explainWords(gameboard.now, place.square);
        }
        // A second tap on the waiting tile, or one on an empty place, ends the selection.
        setSelected(tile === undefined || isSame(place, waiting) ? undefined : place);
      }
    };
    const drag = new Drag(partsOf(root, rackRef, lensRef.current!), {
      measures: () => latest.current.measures!,
      columns: () => gameboard.now?.position.layout.width ?? 1,
      rows: () => gameboard.now?.position.layout.height ?? 1,
      tileAt: place => {
        const tile = tileAt(draft(), place);
        return tile === undefined ? undefined : faceOf(tile, gameboard.now!.position.language);
      },
      canLand,
      tap,
      drop,
      setLifted: isLifted => gameboard.hold('tile', isLifted),
    });
    const stops = [drag.listen(), gameboard.onCancelTouches(drag.cancel), listenToPresses(root, tap)];
    return () => stops.forEach(stop => stop());
  }, [gameboard, isThere, open]);

  return { rootRef, rackRef, lensRef, selected };
}

/** A square that has taken a tile is no button any more, and would leave the focus on nothing. */
function goOnInRack(root: HTMLElement): void {
  // The focus falls to the body when the focused element goes; if it is anywhere else, it stays
  // there.
  if (document.activeElement !== document.body) return;
  root.querySelector<HTMLElement>('[data-part="rack"] button')?.focus({ preventScroll: true });
}

/** Screen readers and keyboards press without a finger. */
function listenToPresses(root: HTMLElement, tap: (place: Place) => void): () => void {
  const press = (event: Event) => {
    // A click without a pointer has the detail 0. Those of a finger or mouse count from 1 and are
    // left out here.
    const isPress = event instanceof KeyboardEvent ? [' ', 'Enter'].includes(event.key) : !(event as UIEvent).detail;
    const target = (event.target as Element).closest<HTMLElement>('[data-tile], [data-square]');
    const place = isPress && target && placeNamed(target.dataset.tile ?? `square-${target.dataset.square}`);
    // A button turns a key into a click by itself.
    if (!place || (event instanceof KeyboardEvent && target instanceof HTMLButtonElement)) return;
    // Keeps the space key from scrolling the page.
    event.preventDefault();
    tap(place);
    // Waits a frame, so that the square has been drawn anew before the focus is checked.
    requestAnimationFrame(() => goOnInRack(root));
  };
  root.addEventListener('click', press);
  root.addEventListener('keydown', press);
  return () => {
    root.removeEventListener('click', press);
    root.removeEventListener('keydown', press);
  };
}

const partsOf = (root: HTMLElement, rackRef: RefObject<HTMLElement | null>, lens: HTMLElement): DragParts => {
  // Remembers the last rack, which stands in while the ref is empty.
  let rack = rackRef.current!;
  const part = (name: string) => root.querySelector<HTMLElement>(`[data-part="${name}"]`)!;
  return {
    root,
    /** Between two small boards the rack goes, and another one comes. */
    get rack() {
      return (rack = rackRef.current ?? rack);
    },
    lens,
    pan: part('pan'),
    zoom: part('zoom'),
    held: part('held'),
    aim: part('aim'),
    row: part('row'),
    column: part('column'),
  };
};
