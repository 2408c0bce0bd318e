import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { motionTiming } from '@/ui/animation/easings';

/** Points, and points a millisecond: a finger that does less has not swiped. */
const kSwipeDistance = 10;
const kSwipeVelocity = 1;

interface Pages {
  readonly index: number;
  readonly count: number;
  readonly width: number;
  /** Another page is on its way in. */
  readonly onSwipe: (index: number) => void;
}

/** Moves pages along with the finger. */
export class PageSwipe {
  /** The page in the middle, with a fraction while a finger moves it. */
  readonly position: Animated.Value;
  private pages: Pages = { index: 0, count: 1, width: 1, onSwipe: () => {} };
  /** How far the finger had come before the pages began to follow it: from there its gesture counts anew. */
  private lead = 0;

  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, gesture) => {
      this.lead = gesture.dx;
      return isSideways(gesture);
    },
    onPanResponderMove: (_event, { dx }) =>
      this.position.setValue(this.within(this.pages.index - dx / this.pages.width)),
    onPanResponderRelease: (_event, gesture) => this.release(gesture),
    onPanResponderTerminate: () => this.settle(this.pages.index),
  }).panHandlers;

  /** `middle` is the page that stands there, or is swiped there. */
  constructor(public middle: number) {
    this.position = new Animated.Value(middle);
  }

  /** Puts a page in the middle at once. */
  show(index: number): void {
    this.middle = index;
    this.position.setValue(index);
  }

  /** Called with the pages as they were drawn last. */
  follow(pages: Pages): void {
    this.pages = pages;
  }

  private release(gesture: PanResponderGestureState): void {
    const { index, onSwipe } = this.pages;
    const next = this.within(index + direction(this.lead + gesture.dx, gesture.vx));
    this.settle(next);
    if (next === index) return;
    this.middle = next;
    onSwipe(next);
  }

  private settle(index: number): void {
    Animated.timing(this.position, { toValue: index, ...motionTiming('fade') }).start();
  }

  private within(position: number): number {
    return Math.min(Math.max(position, 0), this.pages.count - 1);
  }
}

const isSideways = ({ dx, dy }: PanResponderGestureState): boolean =>
  Math.abs(dx) > kSwipeDistance && Math.abs(dx) > 2 * Math.abs(dy);

/** -1 to the page on the left, 1 to the one on the right, 0 for a finger that has turned back. */
function direction(dx: number, vx: number): number {
  const hasTurnedBack = dx * vx < 0 && Math.abs(vx) >= kSwipeVelocity;
  return Math.abs(dx) < kSwipeDistance || hasTurnedBack ? 0 : -Math.sign(dx);
}
