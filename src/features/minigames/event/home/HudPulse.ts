import { Animated } from 'react-native';
import { DependencyContainer, follow, ServiceTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { MinigameEventsUIStore } from '../../stores/MinigameEventsUIStore';

const { Gameboard, GameList, MinigameEventsGame, MinigameEventsLanding } = NavigationRouteName;

/** Two of them make one pulse. */
const kCycles = 2;
const kAfterNewEvent = 3 * kSecondInMillis;
const kAfterReturn = kSecondInMillis;

const move = (value: Animated.Value, toValue: number, duration: number, easing = easings.inOutEase) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** Has home's button call for attention once there is something to play with: once an event. */
export class HudPulse {
  /** The scale of the button, and how far the ring around it has spread. */
  readonly bounce = new Animated.Value(1);
  readonly fade = new Animated.Value(0);
  private timer: ReturnType<typeof setTimeout> | undefined;
  private running: Animated.CompositeAnimation | undefined;
  private hasPreviouslyEnteredGameWithNoResource = false;

  constructor(private readonly store: MinigameEventsUIStore) {}

  /** Answers what ends it, with all that it has begun. */
  readonly follow = (): (() => void) => {
    const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
    const stopFollowing = follow(
      'MinigameEventsHudButton hudButtonMinigameEvent',
      () => this.store.hudButtonMinigameEvent?.challengeId,
      () => this.pulseIn(kAfterNewEvent),
    );
    eventEmitterService.addListener(NavigationEvent.Navigate, this.handleNavigation);
    return () => {
      stopFollowing();
      eventEmitterService.removeListener(NavigationEvent.Navigate, this.handleNavigation);
      this.stop();
    };
  };

  readonly stop = (): void => {
    clearTimeout(this.timer);
    this.running?.stop();
    this.bounce.setValue(1);
    this.fade.setValue(0);
  };

  private get canPulse(): boolean {
    const event = this.store.hudButtonMinigameEvent;
    return event !== undefined && event.hasResource && !event.isComplete && !this.store.hasPulsedFor(event);
  }

  private pulseIn(milliseconds: number): void {
    clearTimeout(this.timer);
    if (this.canPulse) this.timer = setTimeout(this.pulse, milliseconds);
  }

  private readonly pulse = (): void => {
    const event = this.store.hudButtonMinigameEvent;
    if (!event || !this.canPulse) return;
    this.store.markPulsedFor(event);
    if (isMotionReduced()) return;
    const { bounce, fade } = this;
    const cycle = Animated.parallel([
      Animated.sequence([move(fade, 1, 1500, easings.outCubic), Animated.delay(200)]),
      Animated.sequence([
        move(bounce, 1.2, 300, easings.inOutCubic),
        move(bounce, 0.97, 300),
        move(bounce, 1, 100),
        Animated.delay(1000),
      ]),
    ]);
    this.running = Animated.loop(cycle, { iterations: kCycles });
    this.running.start(() => fade.setValue(0));
  };

  /** Players who have earned flips in a game find them at once. */
  private readonly handleNavigation = (route?: NavigationRouteName, previous?: NavigationRouteName): void => {
    const event = this.store.hudButtonMinigameEvent;
    if (route === Gameboard && event && !event.hasResource) this.hasPreviouslyEnteredGameWithNoResource = true;
    if (route !== GameList) return;
    const isBackFromEvent = previous === MinigameEventsGame || previous === MinigameEventsLanding;
    if (this.hasPreviouslyEnteredGameWithNoResource && !isBackFromEvent) this.pulseIn(kAfterReturn);
    this.hasPreviouslyEnteredGameWithNoResource = false;
  };
}
