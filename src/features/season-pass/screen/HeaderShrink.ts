import { Animated, type GestureResponderEvent } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { motionTiming } from '@/ui/animation/easings';

/** How far the header can shrink, in points. */
export const kMaxShrinkAnimationRange = 80;

const heightOf = ({ nativeEvent: { touches } }: GestureResponderEvent): number => touches[0]?.pageY ?? 0;

/** The header gives way by as much as the player drags a list up, and comes back as they drag it down. */
export class HeaderShrink {
  readonly value = new Animated.Value(0);
  private shrunk = 0;
  private currentListTouchDragPositionY = 0;

  /** @param range in points, on small screens less than the largest one. */
  constructor(private readonly range: () => number) {}

  readonly onListTouchStart = (event: GestureResponderEvent): void => {
    this.currentListTouchDragPositionY = heightOf(event);
  };

  readonly onListTouchMove = (event: GestureResponderEvent): void => {
    const moved = heightOf(event) - this.currentListTouchDragPositionY;
    this.currentListTouchDragPositionY = heightOf(event);
    // Android tells nothing of touches once the list scrolls.
    if (isAndroid() || moved === 0) return;
    this.shrunk = Math.max(0, Math.min(this.shrunk - moved, this.range()));
    this.value.setValue(this.shrunk);
  };

  /** Something happens in the header that the player should see. */
  readonly open = (): void => {
    if (this.shrunk === 0) return;
    this.shrunk = 0;
    Animated.timing(this.value, { ...motionTiming('reorder'), toValue: 0 }).start();
  };
}
