import { cancel, later } from './clock';

type Config = { readonly frames?: readonly number[]; readonly toValue: number; readonly iterations?: number };
type End = (result: { finished: boolean; value?: number }) => void;

const running = new Map<number, { readonly timer: number; readonly end: End }>();
const kUsual = 300;
const kForEver = 1e9;

/** Motion that the native part does by itself: nothing moves here, but each ends when it would. */
export const animations = {
  startAnimatingNode(id: number, _node: number, { frames, toValue, iterations }: Config, end: End) {
    const time = iterations === -1 ? kForEver : frames ? frames.length * 16 : kUsual;
    const finish = () => {
      running.delete(id);
      end({ finished: true, value: toValue });
    };
    running.set(id, { timer: later(finish, time), end });
  },
  stopAnimation(id: number) {
    const animation = running.get(id);
    if (!animation) return;
    running.delete(id);
    cancel(animation.timer);
    later(() => animation.end({ finished: false }));
  },
  getValue: (_node: number, done: (value: number) => void) => done(0),
};
