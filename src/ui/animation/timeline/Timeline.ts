/*
 * Schedules the events of an animation set with timers and passes each one to the elements
 * registered under its target name. Elements join and leave through `context`, which also counts
 * the movements under way. While that count is above zero one interaction handle is held, since
 * the movements themselves are started with `isInteraction: false`.
 */
import { InteractionManager } from '../../platform/InteractionManager';
import type { AnimationTimeline } from '../AnimatedElement';
import { AnimationTarget, type TargetHandle } from './AnimationTarget';
import { completeEvents, type AnimationSet, type TimelineEvent } from './TimelineEvent';

/** Plays animation sets on the elements that have registered with it. */
export class Timeline {
  private sets: readonly AnimationSet[] = [];
  /**
   * Several elements may share a name; an event then moves all of them.
   */
  private readonly targets = new Map<string, Set<TargetHandle>>();
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private running = 0;
  private interaction: symbol | undefined;

  /** What `AnimatedElement` reads. */
  readonly context: AnimationTimeline = {
    AnimationTarget: AnimationTarget as AnimationTimeline['AnimationTarget'],
    register: (name: string, target: TargetHandle) => {
      this.targets.set(name, (this.targets.get(name) ?? new Set()).add(target));
    },
    unregister: (name: string, target: TargetHandle) => this.targets.get(name)?.delete(target),
    onAnimationBegin: () => {
      this.running += 1;
      this.interaction ??= InteractionManager.createInteractionHandle();
    },
    // Runs for a stopped movement as well as a finished one, so the count comes down in both
    // cases. The last one to end releases the handle.
    onAnimationEnd: () => {
      this.running -= 1;
      if (this.running > 0) return;
      InteractionManager.clearInteractionHandle(this.interaction);
      this.interaction = undefined;
    },
  };

  setSets(sets: readonly AnimationSet[]): void {
    this.sets = sets;
  }

  /** Plays a set from its beginning; one that still runs ends. */
  play = (name: string): void => {
    // An unknown name throws before `stop`, so a set that is running goes on.
    const set = this.sets.find(each => each.name === name);
    if (!set) throw new Error(`There is no animation set ${name}`);
    this.stop();
    const events = completeEvents(set);
    // Every reset comes before the first `prepare`, or it would wipe out the prepared look. The
    // loop after it runs backwards so that the event listed first is applied last and wins.
    for (const { target } of events) this.each(target, ({ motion }) => motion.reset());
    // The first event of an element says how it looks before.
    for (const event of events.toReversed()) this.each(event.target, ({ motion }) => motion.prepare(event));
    for (const event of events) this.playAt(startOf(event, events), event);
  };

  stop(): void {
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
    for (const targets of this.targets.values()) for (const { motion } of targets) motion.stop();
  }

  private playAt(time: number, event: TimelineEvent): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      // Looks the targets up when the timer fires, so an element that registered after `play`
      // still gets the event.
      this.each(event.target, target => target.play(event));
    }, time);
    this.timers.add(timer);
  }

  private each(name: string, act: (target: TargetHandle) => void): void {
    this.targets.get(name)?.forEach(act);
  }
}

/** Milliseconds from the beginning of the set. */
function startOf({ delay = 0, trigger, other }: TimelineEvent, events: readonly TimelineEvent[]): number {
  // Follows the chain of `other` back to the start: a delay of 50 after an event that starts at
  // 100 and lasts 100 gives 250. An `other` that isn't found counts as the start of the set. The
  // chain must not loop.
  const before = trigger === 'afterOther' ? events.find(({ name }) => name === other) : undefined;
  return delay + (before ? startOf(before, events) + before.duration : 0);
}
