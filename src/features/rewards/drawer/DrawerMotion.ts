import { Animated, PanResponder } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { RewardDrawerState } from './RewardDrawerState';
import { RewardDrawerTaxonomy } from './RewardDrawerTaxonomy';
import type { RewardDrawerStore } from './RewardDrawerStore';

const { Closed, Closing, Open, Opening } = RewardDrawerState;

const kSlide = 300;
/** Points before a touch counts as a drag, and points a millisecond that throw the drawer open or shut. */
const [kSlop, kThrow] = [6, 0.4];

/** Moves the drawer: when it is pressed, with the finger, and by itself. */
export class DrawerMotion {
  /** 0 is closed, 1 is open. */
  readonly progress = new Animated.Value(0);
  /** The height of what slides out, in points; 0 until it is there. */
  private height = 0;
  private begun = 0;

  constructor(private readonly store: RewardDrawerStore) {}

  /** A drawer that is to open waits for its contents, or home would go dark for nothing. */
  setHeight(height: number): void {
    const isAwaited = this.height === 0 && height > 0 && this.store.drawerState === Opening;
    this.height = height;
    if (isAwaited) this.slide(true);
  }

  move(isOpening: boolean): void {
    this.store.setDrawerState(isOpening ? Opening : Closing);
    this.store.setPanOffset(0);
    if (this.height > 0 || !isOpening) this.slide(isOpening);
  }

  private slide(isOpening: boolean): void {
    const { store } = this;
    const state = isOpening ? Opening : Closing;
    const slide = Animated.timing(this.progress, {
      toValue: isOpening ? 1 : 0,
      duration: isMotionReduced() ? 0 : kSlide,
      easing: easings.outCubic,
      useNativeDriver: true,
    });
    slide.start(({ finished }) => {
      // Another movement has taken over, or the drawer was closed meanwhile.
      if (finished && store.drawerState === state) store.setDrawerState(isOpening ? Open : Closed);
    });
  }

  /** Without a movement, for a drawer that closes out of sight. */
  reset(): void {
    this.progress.stopAnimation();
    this.progress.setValue(0);
  }

  private shareAt(distance: number): number {
    return this.height > 0 ? Math.min(1, Math.max(0, this.begun + distance / this.height)) : this.begun;
  }

  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > kSlop && Math.abs(dy) > Math.abs(dx),
    onPanResponderGrant: () => {
      this.progress.stopAnimation();
      this.begun = this.store.drawerState === Open || this.store.drawerState === Opening ? 1 : 0;
      this.store.setPanOffset(1);
    },
    onPanResponderMove: (_, { dy }) => {
      this.progress.setValue(this.shareAt(dy));
      this.store.setPanOffset(Math.max(1, Math.abs(dy)));
    },
    onPanResponderRelease: (_, { dy, vy }) => {
      const isOpening = Math.abs(vy) > kThrow ? vy > 0 : this.shareAt(dy) > 0.5;
      if (isOpening && this.begun === 0) RewardDrawerTaxonomy.trackRewardDrawerOpened();
      if (!isOpening && this.begun === 1) RewardDrawerTaxonomy.trackRewardDrawerClosed();
      this.move(isOpening);
    },
    onPanResponderTerminate: () => this.move(this.begun === 1),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
}
