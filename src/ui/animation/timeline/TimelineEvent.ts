import { Easing, type EasingFunction } from 'react-native';
import { easings } from '../easings';

/** What an event does to its target. Lengths are in points. */
type Movement =
  | { readonly type: 'moveBy'; readonly extraData: { readonly direction: { x?: number; y?: number }; amount: number } }
  | { readonly type: 'scale'; readonly extraData: { readonly startScale: number; readonly endScale: number } }
  | { readonly type: 'scaleBounce'; readonly extraData: { readonly bounceScale: number } }
  | { readonly type: 'fadeIn' | 'fadeOut'; readonly extraData?: undefined };

interface Timing {
  /** Milliseconds, counted from the start of the set or from the end of `other`. */
  readonly delay?: number;
  readonly duration: number;
  readonly easing?: keyof typeof curves;
  /** `value` is the strength of `back` and the swings of `elastic`. */
  readonly easingConfig?: { readonly in?: boolean; readonly out?: boolean; readonly value?: number };
  /** Starts the event when the one named by `other` ends. */
  readonly trigger?: 'afterOther';
  readonly other?: string;
}

/** One movement of one `AnimatedElement`. */
export type TimelineEvent = { readonly name: string; readonly target: string } & Movement & Timing;

/** Takes from the event it names what it does not say itself. */
type ClonedEvent = { readonly name: string; readonly clone: string } & Partial<Timing> & {
    readonly target?: string;
    readonly type?: Movement['type'];
    readonly extraData?: object | undefined;
  };

export interface AnimationSet {
  readonly name: string;
  readonly events: readonly (TimelineEvent | ClonedEvent)[];
}

export function completeEvents({ events }: AnimationSet): TimelineEvent[] {
  const complete = (event: TimelineEvent | ClonedEvent): TimelineEvent => {
    if (!('clone' in event)) return event;
    const { clone, ...own } = event;
    const original = events.find(({ name }) => name === clone);
    if (!original) throw new Error(`${event.name} is to be like ${clone}, which does not exist`);
    return { ...complete(original), ...own } as TimelineEvent;
  };
  return events.map(complete);
}

const curves = {
  linear: () => easings.linear,
  quad: () => easings.inQuad,
  sin: () => (t: number) => Easing.sin(t),
  back: (strength?: number) => Easing.back(strength),
  elastic: (swings?: number) => Easing.elastic(swings),
};

export function easingOf({ easing, easingConfig = {} }: TimelineEvent): EasingFunction {
  if (!easing) return easings.inOutEase;
  const curve = curves[easing](easingConfig.value);
  if (!easingConfig.out) return curve;
  return easingConfig.in ? Easing.inOut(curve) : Easing.out(curve);
}
