import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { TimeUtils } from '@/core/time/TimeUtils';
import { motionTiming } from '../animation/easings';
import { useMountEffect } from '../hooks/useMountEffect';
import { isScreenReaderOn } from '../platform/announce';
import type { InlineNotificationOptions } from './InlineNotificationOptions';

/** Where a notice is on its way over the top of the app. */
export enum InlineNotificationState {
  Hidden,
  Revealing,
  Visible,
  Hiding,
}

const { Hidden, Hiding, Revealing, Visible } = InlineNotificationState;

/** For notices that do not say how long they stay, in milliseconds. */
const kAutoDismissTime = 5000;
/** Where a screen reader has to find the notice before it can be pressed. */
const kTimeToReach = 30_000;
/** How long a notice has to be on screen to count as read, in milliseconds. */
const kReadTime = 2000;

const timeOf = ({ autoDismissTime, onPress }: InlineNotificationOptions) =>
  Math.max(autoDismissTime || kAutoDismissTime, onPress && isScreenReaderOn() ? kTimeToReach : 0);

/**
 * Brings a notice in, leaves it up for its time and takes it away; `hide` does so earlier. `turn` is another one for each
 * notice that takes the place: as a `key` it has the content begin afresh, a progress bar above all.
 */
export function useReveal(
  notification: InlineNotificationOptions,
  onHidden: (notification: InlineNotificationOptions) => void,
) {
  const [state, setState] = useState(Revealing);
  const [revealed, setRevealed] = useState({ notification, turn: 0 });
  const [shown] = useState(() => new Animated.Value(0));
  // Another notice with the same identifier takes its place, also while it leaves.
  if (revealed.notification !== notification) {
    setRevealed({ notification, turn: revealed.turn + 1 });
    setState(Revealing);
  }

  const goOn = useEffectEvent(() => {
    const move = (toValue: number, name: Parameters<typeof motionTiming>[0], done: () => void) => {
      const movement = Animated.timing(shown, { toValue, ...motionTiming(name), isInteraction: false });
      movement.start(({ finished }) => finished && done());
      return () => movement.stop();
    };
    if (state === Revealing) return move(1, 'rewardPop', () => setState(Visible));
    if (state === Visible) {
      const timer = setTimeout(() => setState(Hiding), timeOf(notification));
      return () => clearTimeout(timer);
    }
    if (state === Hidden) return onHidden(notification);
    return move(0, 'dialogOut', () => setState(Hidden));
  });
  useEffect(() => goOn(), [state, notification]);

  const last = useRef({ notification, state, since: 0 });
  useEffect(() => {
    last.current = { notification, state, since: Date.now() };
  }, [notification, state]);
  // A dialog has sent it away. It comes again, unless it was on its way out or has been read.
  useMountEffect(() => () => {
    const isRead = last.current.state === Visible && !TimeUtils.isRecent(last.current.since, kReadTime);
    if (isRead || last.current.state === Hiding) onHidden(last.current.notification);
  });

  return { state, turn: revealed.turn, shown, hide: () => setState(Hiding) };
}
