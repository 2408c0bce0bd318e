import { action, observable } from 'mobx';
import { Animated } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CustomEasing } from '@/ui/animation/easings';
import { SlowScroll } from '@/ui/layout/SlowScroll';

interface ScrolledList {
  scrollToOffset(to: { offset: number; animated?: boolean }): unknown;
}

const kClimb = 3 * kSecondInMillis;

/** Moves the map. Offsets in points from its upper end. */
export class MapScroll {
  readonly progress = new Animated.Value(0);
  /** The map climbs by itself, until the player touches it. */
  @observable accessor isSlowScrollAnimationPlaying = false;
  list: ScrolledList | null = null;
  private offset = 0;
  private height = 0;
  private readonly slowScroll = new SlowScroll();

  /** The native part moves what follows the map. */
  readonly onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: this.progress } } }], {
    useNativeDriver: true,
    listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
      this.offset = nativeEvent.contentOffset.y;
    },
  });

  jumpTo(offset: number): void {
    this.offset = offset;
    this.progress.setValue(offset);
    this.list?.scrollToOffset({ offset, animated: false });
  }

  /** More levels lie above the others: what the player looks at stays where it is. */
  takeHeight(height: number): void {
    if (this.height > 0 && height !== this.height) this.jumpTo(Math.max(0, this.offset + height - this.height));
    this.height = height;
  }

  @action startSlowScrollAnimation(from: number, to: number, onEnd?: () => void): void {
    this.isSlowScrollAnimationPlaying = true;
    const scrollTo = (share: number) => {
      this.jumpTo(from + (to - from) * CustomEasing.inOutCubic(share));
      return this.list !== null;
    };
    this.slowScroll.start(kClimb, scrollTo, () => {
      this.stopSlowScrollAnimation();
      onEnd?.();
    });
  }

  readonly stopSlowScrollAnimation = action((): void => {
    this.slowScroll.stop();
    this.isSlowScrollAnimationPlaying = false;
  });
}
