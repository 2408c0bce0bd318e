/*
 * Runs the timed sequence for a found word: the banner widens, a message comes and goes, the
 * points count up, a bonus may fly into the score, stars pop while the bar moves, and trophies
 * leave last. `play` awaits each stage before the next, changing animated values and observables
 * that a view can bind to, and measuring views through the refs. `begin` must run before `play`,
 * because its listener copies the counting value into `currentScore`; the function it returns
 * removes that listener and cancels sounds still waiting.
 */
import { observable, runInAction } from 'mobx';
import { Animated, type HostInstance } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { DoobersHandle } from '@/ui/rewards/Doobers';
import { GuildsDailyPuzzleBonusWordTile } from '../models/puzzleNames';
import { flyTrophies } from '../neighbours';
import { play, run, step } from './steps';

export interface WinMomentProps {
  /** What the word is worth on its row, without the row's bonus. */
  readonly score: number;
  readonly earnedStars: number;
  readonly maxStars: number;
  /** What is said to bring all stars. */
  readonly maxStarScoreTheshold: number;
  readonly bonusTile?: GuildsDailyPuzzleBonusWordTile;
  /** With the row's bonus. */
  readonly bonusScore?: number;
  readonly earnedTrophies: number;
}

export const kBarWidth = 216;
export const kBonusFlight = 600;
/** Where the light of the bar ends, before the last star. */
const kInset = 6;
const kStartHeight = 76;
const kFullHeight = 204;
/** A view that cannot be measured by then has gone. */
const kPatience = 2 * kSecondInMillis;

const kPop = 300;
/**
 * Shorter than one pop, so neighbouring stars overlap by 60 ms.
 */
const kStarStagger = 240;
const kUntilStarSound = 60;
const kCount = 700;
const kFade = 200;

const starSounds = [Sound.GuildsDailyPuzzleStar1, Sound.GuildsDailyPuzzleStar2, Sound.GuildsDailyPuzzleStar3];
const bonusSounds = [
  Sound.GuildsDailyPuzzleScoreBonus1,
  Sound.GuildsDailyPuzzleScoreBonus2,
  Sound.GuildsDailyPuzzleScoreBonus3,
];

/** The word has been found: its points count up, stars pop, trophies fly. */
export class WinMoment {
  @observable accessor currentScore = 0;
  /** From the row's bonus to the score: known once the bonus takes off. */
  @observable accessor bonusOffset: { readonly x: number; readonly y: number } | undefined;

  /**
   * With reduced motion it starts at its final width, and the opening step changes nothing.
   */
  readonly widthScale = new Animated.Value(isMotionReduced() ? 1 : 0.5);
  readonly messageOpacity = new Animated.Value(0);
  readonly scoreOpacity = new Animated.Value(0);
  readonly height = new Animated.Value(kStartHeight);
  readonly barOffset = new Animated.Value(-kBarWidth);
  readonly bonusOpacity = new Animated.Value(0);
  readonly congratsOpacity = new Animated.Value(0);
  readonly pops: readonly Animated.Value[];
  private readonly scoreValue = new Animated.Value(0);

  readonly scoreBox: { current: HostInstance | null } = { current: null };
  readonly bonusIcon: { current: HostInstance | null } = { current: null };
  readonly doober: { current: DoobersHandle | null } = { current: null };
  private readonly timers: ReturnType<typeof setTimeout>[] = [];

  constructor(private readonly props: WinMomentProps) {
    this.pops = Array.from({ length: props.earnedStars }, () => new Animated.Value(0));
  }

  /**
   * A bonus equal to the plain score counts as none, as do a missing or zero `bonusScore` and the
   * tile `None`. `play` leans on this when it asserts that `bonusScore` is defined.
   */
  get hasBonus(): boolean {
    const { bonusScore, bonusTile, score } = this.props;
    const isBonus = bonusTile !== undefined && bonusTile !== GuildsDailyPuzzleBonusWordTile.None;
    return Boolean(bonusScore) && bonusScore !== score && isBonus;
  }

  /** Answers what takes it down. */
  readonly begin = (): (() => void) => {
    const listener = this.scoreValue.addListener(({ value }) => {
      const score = Math.round(value);
      // Frames that round to the same number are skipped, so observers react only to a new whole
      // score.
      if (score !== this.currentScore) runInAction(() => (this.currentScore = score));
    });
    return () => {
      this.scoreValue.removeListener(listener);
      for (const timer of this.timers) clearTimeout(timer);
    };
  };

  /**
   * Keeps the timer so that the function from `begin` can cancel it. An undefined sound is let
   * through because `flyBonus` looks up index -1 when no star was earned.
   */
  private playLater(sound: SoundName | undefined, delay: number): void {
    if (sound) this.timers.push(setTimeout(() => play(sound), delay));
  }

  async play(): Promise<void> {
    const { bonusScore, earnedTrophies, score } = this.props;
    play(Sound.GuildsDailyPuzzleWinBanner);
    if (this.hasBonus) step(this.bonusOpacity, 1, kFade).start();
    await run(step(this.widthScale, 1, 300), step(this.messageOpacity, 1, 300));
    await run(step(this.messageOpacity, 0, kFade, { delay: 900 }));
    await run(
      step(this.height, kFullHeight, 300, { isScripted: true }),
      step(this.scoreOpacity, 1, kFade, { delay: 200 }),
    );
    play(Sound.GuildsDailyPuzzleWinScoreCount);
    await this.countTo(score);
    if (this.hasBonus) {
      await TimeUtils.sleep(250);
      await this.flyBonus();
      await Promise.all([this.showStars(), this.countTo(bonusScore!)]);
    } else await this.showStars();
    if (earnedTrophies > 0) await this.flyTrophies(earnedTrophies);
    else await TimeUtils.sleep(kSecondInMillis);
  }

  private countTo(score: number): Promise<void> {
    return run(step(this.scoreValue, score, kCount, { isScripted: true }));
  }

  private async flyBonus(): Promise<void> {
    const views = [this.scoreBox.current, this.bonusIcon.current];
    const places = await promiseWithTimeout(Promise.all(views.map(measureInWindowAsync)), kPatience);
    if (!places || !this.doober.current) return;
    const [box, icon] = places as [(typeof places)[number], (typeof places)[number]];
    // The way from the icon's centre to the box's centre. A box at 100 with width 80 has its
    // centre at 140, an icon at 300 with width 20 at 310, so x is -170: to the left.
    const x = box.x + box.width / 2 - (icon.x + icon.width / 2);
    const y = box.y + box.height / 2 - (icon.y + icon.height / 2);
    runInAction(() => (this.bonusOffset = { x, y }));
    // Drawn with its way by then.
    await TimeUtils.sleep(0);
    this.playLater(Sound.GuildsDailyPuzzleWinBonus, 100);
    this.playLater(bonusSounds[Math.min(this.props.earnedStars, bonusSounds.length) - 1], kBonusFlight);
    // Should the ref be empty by now, nothing resolves the flight, and the timeout lets the
    // sequence go on.
    const flight = new Promise<void>(resolve => this.doober.current?.startAnimation(() => resolve()));
    await promiseWithTimeout(flight, kPatience);
  }

  private async showStars(): Promise<void> {
    const { earnedStars, maxStars } = this.props;
    // Two stars of three give -216 * (1 - 2/3) - 6 = -78; all three give -6. The last pop then
    // ends at (2 - 1) * 240 + 300 = 540 ms, which is also how long the bar moves. `maxStars` must
    // not be zero, as it divides.
    const offset = -kBarWidth * (1 - earnedStars / maxStars) - kInset;
    const lastPop = (earnedStars - 1) * kStarStagger + kPop;
    const pops = this.pops.map((pop, place) => {
      this.playLater(starSounds[Math.min(place, starSounds.length - 1)], place * kStarStagger + kUntilStarSound);
      return step(pop, 1, kPop, { delay: place * kStarStagger });
    });
    // The bonus fades first and the congratulation follows in its place. With two stars the fade
    // runs from 325 to 525 ms, just before the last pop ends; with none, the delay would be
    // negative and is held at 0.
    const leave = this.hasBonus ? [step(this.bonusOpacity, 0, kFade, { delay: Math.max(0, lastPop - 215) })] : [];
    const congratulate = step(this.congratsOpacity, 1, kFade, { delay: this.hasBonus ? 0 : lastPop });
    await run(step(this.barOffset, offset, lastPop), ...pops, Animated.sequence([...leave, congratulate]));
  }

  private async flyTrophies(count: number): Promise<void> {
    const measured = promiseWithTimeout(measureInWindowAsync(this.scoreBox.current), kPatience);
    // Measuring and the pause run together, so a quick measurement adds no time to the 300 ms.
    const [box] = await Promise.all([measured, TimeUtils.sleep(300)]);
    if (!box) return;
    const { clubScoreBefore } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
    await flyTrophies({ x: box.x + box.width, y: box.y - box.height / 2, count, clubScoreBefore });
  }
}
