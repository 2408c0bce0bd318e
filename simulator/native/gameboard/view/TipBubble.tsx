import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore, type CSSProperties } from 'react';
import type { BoardText } from '../texts';
import { tips, type Anchor } from '../tips';

/** Milliseconds: long enough to read it, also aloud. */
const kReadingTime = 8000;
/** Between bubble and edge. */
const kMargin = 10;

/** Behind "More" lies what has no room of its own. */
const kMore = '[data-about="more"]';
const anchorOf = (board: Element, about: Anchor) =>
  board.querySelector(`:not(.sheet *)[data-about="${about}"]`) ?? board.querySelector(kMore);

type Place = {
  readonly side: 'above' | 'below' | 'right' | 'left';
  readonly style: CSSProperties & { readonly '--tail': string };
};

/** Above what it is about, or below; beside it where that stands in a column at the board's edge. */
function placeBeside(anchor: Element, board: Element, bubble: HTMLElement): Place {
  const whole = board.getBoundingClientRect();
  const { left, top, width, height } = anchor.getBoundingClientRect();
  const [x, y] = [left - whole.left, top - whole.top];
  const within = (value: number, length: number, most: number) =>
    Math.max(kMargin, Math.min(value - length / 2, most - length - kMargin));
  const { offsetWidth, offsetHeight } = bubble;
  if (anchor.closest('.tablet .middle')) {
    const isLeft = x < whole.width / 2;
    const upper = within(y + height / 2, offsetHeight, whole.height);
    const style = { left: isLeft ? x + width + kMargin : x - offsetWidth - kMargin, top: upper };
    return { side: isLeft ? 'right' : 'left', style: { ...style, '--tail': `${y + height / 2 - upper}px` } };
  }
  // The player's letters stay in sight.
  const edge = anchor.closest('.acts') ? board.querySelector('.rack')!.getBoundingClientRect().top - whole.top : y;
  const start = within(x + width / 2, offsetWidth, whole.width);
  // What stands at the top has room only below it.
  const isLow = edge > offsetHeight + kMargin;
  const style = { left: start, top: isLow ? edge - offsetHeight - kMargin : y + height + kMargin };
  return { side: isLow ? 'above' : 'below', style: { ...style, '--tail': `${x + width / 2 - start}px` } };
}

type TipBubbleProps = {
  readonly text: BoardText;
  /** It is placed anew where this changes. */
  readonly measures?: object;
};

/** What the board says about itself. It takes no press: the next one, wherever it goes, does its work and ends it. */
export function TipBubble({ text, measures }: TipBubbleProps) {
  const tip = useSyncExternalStore(tips.subscribe, () => tips.now);
  const bubble = useRef<HTMLParagraphElement>(null);
  const [place, setPlace] = useState<Place>();
  const [isHidden, setHidden] = useState(false);
  const said = tip && (isHidden ? text('tipUnderMore', text(tip.text)) : text(tip.text));
  useLayoutEffect(() => {
    const board = bubble.current?.closest('.gameboard');
    const anchor = board && tip && anchorOf(board, tip.about);
    setHidden(tip !== undefined && tip.about !== 'more' && anchor?.matches(kMore) === true);
    setPlace(anchor ? placeBeside(anchor, board, bubble.current!) : undefined);
    anchor?.toggleAttribute('data-pulsing', true);
    return () => void anchor?.toggleAttribute('data-pulsing', false);
  }, [tip, said, measures]);
  useEffect(() => {
    if (!tip) return undefined;
    const timer = setTimeout(tips.hide, kReadingTime);
    // A key or a screen reader presses without a pointer.
    const presses = ['pointerdown', 'click'] as const;
    for (const press of presses) addEventListener(press, tips.hide, { capture: true });
    return () => {
      clearTimeout(timer);
      for (const press of presses) removeEventListener(press, tips.hide, { capture: true });
    };
  }, [tip]);
  // A tip ends with the board that it was about.
  useEffect(() => tips.hide, []);
  return (
    <p
      className={`tip ${place?.side ?? ''}`}
      role="status"
      ref={bubble}
      style={place?.style ?? { visibility: 'hidden' }}
      hidden={!tip}
    >
      {said}
    </p>
  );
}
