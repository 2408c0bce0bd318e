import { action, observable, observableRef } from 'mobx';
import { Animated, Easing, type HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import { motion } from '@/ui/theme/tokens';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import type { CellRewardHandle } from '../list/AchievementCellReward';
import { moved, played } from './played';

export const kFlyingPages = 10;

/** What the sequence finds on the screen, once it is drawn. */
interface SequenceViews {
  layer: HostInstance | null;
  card: HostInstance | null;
  cardPage: HostInstance | null;
  hudPage: HostInstance | null;
  doobers: DoobersHandle | null;
  reward: CellRewardHandle | null;
}

/** One of the explanations, and what it points at. In points, from the layer’s left and upper edge. */
interface CompletionTooltip {
  readonly step: 1 | 2 | 3;
  /** The middle of what it points at. */
  readonly x: number;
  /** Where its arrow ends: the bubble lies above it in the first step, and below it later. */
  readonly y: number;
}

interface SequenceRequest {
  readonly achievementId: number;
  readonly isTour: boolean;
  readonly fromXp: number;
  readonly toXp: number;
}

const kMargin = 6;
const kFade = { duration: 250, easing: easings.outQuad };
const kIn = { duration: 500, easing: Easing.out(Easing.elastic(1)) };

/**
 * Plays how a reward is paid: the card comes, its pages fly to the player’s book, a mark confirms them. The first time
 * it explains itself in three steps. Nothing is left out for players in a hurry, but a tap ends the pause that runs or
 * comes next.
 */
export class CompletionSequence {
  readonly card = new Animated.Value(0);
  readonly hud = new Animated.Value(0);
  readonly bubble = new Animated.Value(0);
  readonly button = new Animated.Value(0);
  readonly views: SequenceViews = {
    layer: null,
    card: null,
    cardPage: null,
    hudPage: null,
    doobers: null,
    reward: null,
  };

  @observable accessor pages: number;
  @observableRef accessor tooltip: CompletionTooltip | undefined;
  @observable accessor isButtonEnabled = false;
  @observableRef accessor way: { readonly from: Point; readonly to: Point } | undefined;
  private goOn = () => {};
  private endPause: (() => void) | undefined;
  private isHurried = false;
  private isStopped = false;

  constructor(private readonly request: SequenceRequest) {
    this.pages = request.fromXp;
  }

  /** Settles at the end. After `stop` nothing moves any more. */
  async play(): Promise<void> {
    const { isTour } = this.request;
    const steps = isTour
      ? [
          () => this.enter(this.card),
          () => this.explain(1, this.views.card),
          () => this.explain(2, this.views.cardPage),
          () => this.enter(this.hud),
          this.pay,
          () => this.leave(this.card),
          () => this.explain(3, this.views.hudPage),
          () => this.leave(this.hud),
        ]
      : [
          () => Promise.all([this.enter(this.card), this.enter(this.hud)]),
          this.pay,
          () => Promise.all([this.leave(this.card), this.leave(this.hud)]),
        ];
    await TimeUtils.sleep(200);
    for (const step of steps) if (!this.isStopped) await step();
  }

  stop(): void {
    this.isStopped = true;
    this.hurry();
    this.goOn();
  }

  readonly hurry = (): void => {
    // A player who is asked to go on has nothing to wait for.
    if (this.isButtonEnabled) return;
    if (this.endPause) this.endPause();
    else this.isHurried = true;
  };

  private async pause(milliseconds: number): Promise<void> {
    const isOver = this.isHurried;
    this.isHurried = false;
    if (isOver) return;
    const tapped = new Promise<void>(resolve => (this.endPause = resolve));
    await Promise.race([TimeUtils.sleep(milliseconds), tapped]);
    this.endPause = undefined;
  }

  private enter(value: Animated.Value): Promise<void> {
    return moved(value, 1, isMotionReduced() ? motion.reducedMotion : kIn);
  }

  private leave(value: Animated.Value): Promise<void> {
    return moved(value, 0, kFade);
  }

  /** The pages fly, and the bar rises with them. */
  private readonly pay = async (): Promise<void> => {
    const { doobers, reward } = this.views;
    await this.findWay();
    if (this.isStopped) return;
    this.setPages(this.request.toXp);
    const { duration, stagger } = motion.coinFlight;
    if (doobers && this.way) await played(onEnd => doobers.startAnimation(onEnd), duration + kFlyingPages * stagger);
    if (!this.isStopped && reward) await played(onEnd => reward.playCheckAnimation(onEnd), 250);
    if (!this.isStopped) await this.pause(1000);
  };

  private async findWay(): Promise<void> {
    const { cardPage, hudPage, layer } = this.views;
    try {
      const [origin, start, end] = await Promise.all([layer, cardPage, hudPage].map(measureInWindowAsync));
      const from = { x: start!.x - origin!.x, y: start!.y - origin!.y };
      this.setWay({ from, to: { x: end!.x - origin!.x, y: end!.y - origin!.y } });
      // The pages begin where they are drawn next.
      await TimeUtils.sleep(0);
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).warn('AchievementCompleteDialog flight', error);
    }
  }

  private async explain(step: CompletionTooltip['step'], view: HostInstance | null): Promise<void> {
    const place = await Promise.all([this.views.layer, view].map(measureInWindowAsync)).catch(() => undefined);
    if (!place || this.isStopped) return;
    const [origin, target] = place;
    const top = target!.y - origin!.y;
    const y = step === 1 ? top - kMargin : top + target!.height + kMargin;
    this.setTooltip({ step, x: target!.x - origin!.x + target!.width / 2, y });
    AchievementTaxonomy.trackCompletionFTUEStepView(this.level, step, this.request.achievementId);
    await this.pause(1000);
    if (!this.isStopped) await moved(this.bubble, 1, kFade);
    if (!this.isStopped) await this.pause(2400);
    if (!this.isStopped) await moved(this.button, 1, kFade);
    if (!this.isStopped) await this.pressed();
    if (this.isStopped) return;
    AchievementTaxonomy.trackCompletionFTUEContinue(this.level, step, this.request.achievementId);
    await Promise.all([moved(this.bubble, 0, kFade), moved(this.button, 0, kFade)]);
    this.setTooltip(undefined);
  }

  private pressed(): Promise<void> {
    this.setButtonEnabled(true);
    return new Promise(resolve => (this.goOn = resolve));
  }

  readonly press = (): void => {
    if (!this.isButtonEnabled) return;
    this.setButtonEnabled(false);
    this.goOn();
  };

  private get level(): number | undefined {
    return DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level;
  }

  private readonly setPages = action((pages: number) => (this.pages = pages));
  private readonly setWay = action((way: CompletionSequence['way']) => (this.way = way));
  private readonly setTooltip = action((tooltip: CompletionTooltip | undefined) => (this.tooltip = tooltip));
  private readonly setButtonEnabled = action((isEnabled: boolean) => (this.isButtonEnabled = isEnabled));
}
