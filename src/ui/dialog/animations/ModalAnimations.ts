/*
 * Moves a modal's content, and on request its inventory bar, in and out through four animated
 * values. The view takes its styles from the two style getters, and these stay bound to the values
 * while the entrance and exit methods drive them. The values start in the hidden position, so the
 * entrance has to run before anything can be seen, even for a modal that lists no entrance
 * effects.
 */
import { Animated } from 'react-native';
import { between } from '../../animation/between';
import { easings } from '../../animation/easings';
import { inventoryBarHeight } from '../DialogInventoryBar';

export enum ModalEntranceAnimation {
  FadeIn,
  GrowFromCenter,
  SlideFromRight,
}

export enum ModalExitAnimation {
  FadeOut,
  ShrinkToCenter,
  SlideToRight,
}

type Easing = (time: number) => number;

/**
 * The native driver cannot animate layout properties such as `top`, so the moves of the inventory
 * bar pass false.
 */
const move = (value: Animated.Value, toValue: number, duration: number, easing: Easing, useNativeDriver = true) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver });

/** Brings a modal screen that is no dialog in and out. */
export class ModalAnimations {
  isAnimatingDismissal = false;

  private readonly opacity = new Animated.Value(0);
  /**
   * Not the scale on screen: the style maps it, so that 0.5 appears as 0.55 and 1 as 1.
   */
  private readonly scale = new Animated.Value(0.5);
  /** In widths of the content. */
  private readonly slide = new Animated.Value(1);
  /**
   * Begins one bar height above the top edge, as measured when the object is made; the exit
   * measures again.
   */
  private readonly inventoryBarTop = new Animated.Value(-inventoryBarHeight());

  constructor(
    private readonly entranceAnims: readonly ModalEntranceAnimation[],
    private readonly exitAnims: readonly ModalExitAnimation[],
    private readonly hasInventoryBar = false,
  ) {}

  performEntranceAnimations(done: () => void): void {
    const { FadeIn, GrowFromCenter, SlideFromRight } = ModalEntranceAnimation;
    // Building this list already has an effect: `enter` puts the values of unused entrances at
    // their end and returns false, which is filtered out below.
    const animations = [
      this.enter(FadeIn, this.opacity, 1, 250, easings.outEase),
      this.enter(GrowFromCenter, this.scale, 1, 350, easings.outBack),
      this.enter(SlideFromRight, this.slide, 0, 250, easings.outEase),
      this.hasInventoryBar && move(this.inventoryBarTop, 0, 250, easings.outEase, false),
    ];
    // `done` waits for the longest animation and also runs if one is interrupted. With an empty
    // list it runs before this method returns.
    Animated.parallel(animations.filter(animation => animation !== false)).start(() => done());
  }

  /** Runs once; a second request is ignored, its `done` too. */
  performExitAnimations(done: () => void): void {
    if (this.isAnimatingDismissal) return;
    // Set before the start because `done` may run within this call, and a request made from it
    // must already be refused. Nothing in this class resets it.
    this.isAnimatingDismissal = true;
    const { FadeOut, ShrinkToCenter, SlideToRight } = ModalExitAnimation;
    // Values of exits that are not used stay as they are: with only `SlideToRight` the content
    // leaves at full opacity and size.
    const animations = [
      this.exitAnims.includes(FadeOut) && move(this.opacity, 0, 150, easings.ease),
      this.exitAnims.includes(ShrinkToCenter) && move(this.scale, 0.5, 150, easings.ease),
      this.exitAnims.includes(SlideToRight) && move(this.slide, 1, 250, easings.outEase),
      this.hasInventoryBar && move(this.inventoryBarTop, -inventoryBarHeight(), 250, easings.outEase, false),
    ];
    Animated.parallel(animations.filter(animation => animation !== false)).start(() => done());
  }

  /** The content stays invisible until its width is known. */
  getDialogContentAnimStyle(width: number) {
    // At a width of 300, a slide of 1 gives 300 and 0.5 gives 150. Moving comes before scaling in
    // the list, so the scale does not shorten the distance.
    return {
      opacity: width > 0 ? this.opacity : 0,
      transform: [
        { translateX: this.slide.interpolate({ inputRange: [-1, 1], outputRange: [-width, width] }) },
        { scale: between(this.scale, 0.1, 1) },
      ],
    };
  }

  getInventoryBarAnimStyle() {
    return { top: this.inventoryBarTop };
  }

  /** An entrance that the modal does not use is over at once. */
  private enter(
    kind: ModalEntranceAnimation,
    value: Animated.Value,
    end: number,
    duration: number,
    easing: Easing,
  ): Animated.CompositeAnimation | false {
    if (this.entranceAnims.includes(kind)) return move(value, end, duration, easing);
    // Without this jump the content would stay invisible, small or one width off to the right,
    // depending on which entrance is left out.
    value.setValue(end);
    return false;
  }
}
