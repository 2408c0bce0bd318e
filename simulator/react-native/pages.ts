type Scroll = (this: HTMLElement, options: ScrollToOptions) => void;

const snapAgain = ({ currentTarget }: Event) => (currentTarget as HTMLElement).style.removeProperty('scroll-snap-type');

/**
 * Chromium loses its whole page when a list of pages goes that has just moved to one of them. After such a move a list
 * snaps to its pages only when somebody swipes it.
 */
function stopSnapping(list: HTMLElement): void {
  list.style.scrollSnapType = 'none';
  for (const swipe of ['wheel', 'touchmove']) list.addEventListener(swipe, snapAgain, { once: true, passive: true });
}

const prototype = globalThis.Element?.prototype as { scroll?: Scroll } | undefined;
const scroll = prototype?.scroll;
if (scroll) {
  prototype.scroll = function (options) {
    if (options.behavior === 'smooth') stopSnapping(this);
    scroll.call(this, options);
  };
}

export {};
