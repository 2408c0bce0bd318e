/*
 * Draws one stage of an event as a framed card with its rewards, a status mark and the way to the
 * next stage, and offers its animations to whoever holds the ref. The stage number against
 * `currentStage` picks one of three states, which sets colours, title and mark, while the size is
 * decided apart from it. A `CellMotion` owned by the cell supplies the animated values; it is set
 * up again whenever its inputs change and is driven through the handle. A press emits a tooltip
 * event named after the stage.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { between } from '@/ui/animation/between';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { lockAnimation } from '@/ui/overlay/lottie/lockAnimation';
import { RaysLightLottieData } from '@/ui/overlay/lottie/raysAnimations';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity, shadeColor } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { MinigameEventsThemeColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { StageColors } from '../featureColours';
import '../texts/minigameEventTexts';
import { CellMotion, type CellRest } from './CellMotion';
import { StageRewards } from './StageRewards';
import { isUnlockDue } from './stageOf';
import {
  kMinigameRewardCellCurrentHeaderSize,
  kMinigameRewardCellCurrentSize,
  kMinigameRewardCellHeaderSize,
  kMinigameRewardCellSize,
  kTooltipEventPrefix,
} from './trackMeasures';
import { WayToNextStage } from './WayToNextStage';

/**
 * Each call takes an optional callback, by which the track chains one animation to the next. The
 * connector belongs to the cell it starts from: stage 1 draws the way to stage 2.
 */
export interface RewardsCellHandle {
  startUnlockAnimation(onDone?: () => void): void;
  startConnectorAnimation(onDone?: () => void): void;
  startHighlightAnimation(onDone?: () => void): void;
}

interface MinigameEventsLandingRewardsCellProps {
  minigameEvent: MinigameEvent;
  /** From 0. */
  stage: number;
  /** As large as the current stage. */
  forceCurrentSize?: boolean;
  /** Without lock, check and veil. */
  hideOverlay?: boolean;
  /** Without the way to the next stage. */
  hideSeparator?: boolean;
  /**
   * Goes to the motion, whose scale is applied as a transform, so the room the cell takes in the
   * row stays the same.
   */
  overrideCellScale?: number;
  /**
   * Gives any stage the done look, even the current one; the size is not touched by it.
   */
  showCompletedState?: boolean;
  ref?: Ref<RewardsCellHandle>;
}

const kHighlightDelay = 200;

/** One stage of an event, with what it brings. */
export const MinigameEventsLandingRewardsCell = observer(function MinigameEventsLandingRewardsCell({
  minigameEvent: event,
  stage,
  forceCurrentSize = false,
  hideOverlay = false,
  hideSeparator = false,
  overrideCellScale,
  showCompletedState = false,
  ref,
}: MinigameEventsLandingRewardsCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const isCurrent = stage === event.currentStage;
  // With `currentStage` 2, stages 0 and 1 are done, 2 is current and 3 onward are ahead. Done is
  // tested first, so `showCompletedState` wins over current.
  const isCompleted = stage < event.currentStage || showCompletedState;
  const state = isCompleted ? 'done' : isCurrent ? 'current' : 'ahead';
  const isLast = stage === event.stageGameIds.length - 1;
  // Asked for the event as a whole, not for this stage; just the current cell draws the opening
  // lock.
  const shouldShowUnlock = isUnlockDue(event, store.minigameEventData.get(event.challengeId));
  const shouldShowHighlight = isLast && store.shouldShowLandingScreenCollectionsTooltips(event.challengeId);

  const { lock, motion, rays } = useCellMotion(ref, {
    isCurrent,
    shouldShowUnlock,
    overrideCellScale,
    hideOverlay,
    isBeforeCurrent: stage === event.currentStage - 1,
  });

  const isLarge = isCurrent || forceCurrentSize;
  const look = lookOf(event, state);
  // The sheet depends on these four values alone, so cells that look the same can share one. A new
  // input to the styles has to be passed here as well, or a cached sheet would ignore it.
  const styles = styleCache.getOrCreateStyle(isLarge, look.back, look.text, state === 'current');
  const title = isCompleted
    ? loc('minigame_events_reward_cell_title_complete')
    : sprintf(loc('minigame_events_reward_cell_title'), stage + 1);
  // Stage 3 emits the prefix followed by 3. The track builds the same name for the last stage, so
  // both must change together.
  const showRewards = () => eventEmitterService.emit(`${kTooltipEventPrefix}${stage}`, kAtOnce);
  return (
    <View style={styles.place}>
      {!isLast && !hideSeparator && (
        <WayToNextStage
          colour={event.themeConfig.ctaColor}
          isCompleted={isCompleted}
          shift={motion.separatorTranslate}
        />
      )}
      <Animated.View style={[styles.cell, { transform: [{ scale: motion.cellScale }] }]}>
        {shouldShowHighlight && !hideOverlay && <Highlight {...{ motion, rays, styles }} />}
        <BetterTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={title}
          activeOpacity={1}
          debounceDuration={300}
          onPress={showRewards}
        >
          <Gradient colors={look.frame} style={styles.frame}>
            <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.title}>
              {title}
            </FittingText>
            <View style={styles.body}>
              <StageRewards event={event} stage={stage} isLarge={isLarge} />
              <Animated.View style={[styles.veil, { opacity: motion.cellOverlayOpacity }]} />
            </View>
          </Gradient>
        </BetterTouchableOpacity>
        {!hideOverlay && (
          <View style={styles.status}>
            {state === 'done' && <Image source={Images.icon_checkmark} style={styles.check} />}
            {state === 'ahead' && <Image source={Images.icon_lock_goldframe_shadow} style={styles.lock} />}
            {state === 'current' && shouldShowUnlock && <OpeningLock {...{ lock, motion, styles }} />}
          </View>
        )}
      </Animated.View>
    </View>
  );
});

/** At rest the cell follows its stage. The track has it move, one cell after another. */
function useCellMotion(ref: Ref<RewardsCellHandle> | undefined, rest: CellRest) {
  const [motion] = useState(() => new CellMotion());
  const rays = useRef<LottieHandle>(null);
  const lock = useRef<LottieHandle>(null);
  const { isCurrent, shouldShowUnlock, overrideCellScale, hideOverlay, isBeforeCurrent } = rest;
  // Reads the latest `rest`, which is a new object on each render; the effect therefore lists its
  // five fields and not the object. As a layout effect it runs before the paint, so the cell does
  // not show a frame in its old state.
  const setUp = useEffectEvent(() => motion.setUpAnimations(rest));
  useLayoutEffect(() => setUp(), [isCurrent, shouldShowUnlock, overrideCellScale, hideOverlay, isBeforeCurrent]);
  useMountEffect(() => () => motion.stop());
  // The Lottie refs are looked up when an animation runs, since lock and rays are mounted only in
  // some states. If one is missing, its `play` is skipped and the motion still gets `onDone`.
  useImperativeHandle(ref, () => ({
    startUnlockAnimation: onDone => motion.startUnlockAnimation(() => lock.current?.play(), onDone),
    startConnectorAnimation: onDone => motion.startConnectorAnimation(onDone),
    startHighlightAnimation: onDone => {
      rays.current?.play();
      motion.startHighlightAnimation(onDone);
    },
  }));
  return { lock, motion, rays };
}

/** Gold while the stage is played, green once it is done, and before that in the event's own colours. */
function lookOf({ themeConfig }: MinigameEvent, state: 'done' | 'current' | 'ahead') {
  const { stageFrameGradient: own } = themeConfig;
  // Taken apart in one order and put into `frame` in the other; the event's own gradient is turned
  // the same way, from end to start.
  const [bottom, top] = MinigameEventsThemeColors.stageFrameCompletedGradient;
  return {
    done: { frame: [top, bottom], back: StageColors.doneBack, text: StageColors.doneText },
    current: { frame: StageColors.currentFrame, back: StageColors.currentBack, text: StageColors.currentText },
    ahead: { frame: [own.end, own.start], back: shadeColor(own.start, -45), text: NeutralColors.white },
  }[state];
}

interface MovingPartProps {
  motion: CellMotion;
  styles: ReturnType<typeof styleCache.getOrCreateStyle>;
}

/** Rays behind the last stage, which brings coins for a collection. */
const Highlight = ({ motion, rays, styles }: MovingPartProps & { rays: Ref<LottieHandle> }) => (
  <Animated.View style={[styles.rays, { opacity: motion.overlayLottieOpacity }]}>
    <OverlayLottie
      ref={rays}
      autoPlayDisabled
      delay={kHighlightDelay}
      source={RaysLightLottieData}
      style={styles.whole}
    />
  </Animated.View>
);

/** The stage opens before the player's eyes. */
const OpeningLock = ({ lock, motion, styles }: MovingPartProps & { lock: Ref<LottieHandle> }) => {
  // The scale also drives the shift, so size and position stay in step. The opacity is the same
  // value that fades the rays.
  const { overlayLottieOpacity: opacity, overlayLottieScale: scale } = motion;
  return (
    <Animated.View style={{ opacity, transform: [{ translateY: between(scale, 0, -23) }, { scale }] }}>
      <OverlayLottie ref={lock} autoPlayDisabled source={lockAnimation} style={styles.opening} />
    </Animated.View>
  );
};

const styleCache = new StyleCache((isLarge: boolean, back: string, color: string, isGold: boolean) => {
  // Half of `side` centres the opening lock sideways: its right margin of side / 2 - 23, half its
  // width of 60 and the status offset of -7 add up to side / 2. It also makes the rays' box twice
  // as wide and high as the cell.
  const side = isLarge ? kMinigameRewardCellCurrentSize : kMinigameRewardCellSize;
  const band = isLarge ? kMinigameRewardCellCurrentHeaderSize : kMinigameRewardCellHeaderSize;
  // The outer radius is the corner plus the inset, 14 + 5 = 19 and 11 + 4 = 15, which keeps the
  // frame equally wide round the corners.
  const [inset, corner, radius, depth] = isLarge ? [5, 14, 19, 5] : [4, 11, 15, 4];
  // Brings its own leading comma, because it stands between two shadows of one list.
  const glow = isGold ? `, 0 0 0 6px ${StageColors.currentGlow}` : '';
  return StyleSheet.create({
    place: { width: side, height: side },
    cell: { width: side, height: side },
    frame: {
      width: side,
      height: side,
      borderRadius: radius,
      boxShadow: `0 ${depth}px 0 ${back}${glow}, inset 0 2px 0 ${NeutralColors.white}${HexOpacity(0.3)}`,
    },
    title: {
      height: band,
      paddingHorizontal: 6,
      fontFamily: FontNames.museo700,
      fontSize: isLarge ? 18 : 14,
      lineHeight: band,
      textAlign: 'center',
      color,
    },
    body: {
      flex: 1,
      marginHorizontal: inset,
      marginBottom: inset,
      borderRadius: corner,
      backgroundColor: NeutralColors.white,
    },
    veil: {
      ...StyleSheet.absoluteFill,
      borderRadius: corner,
      backgroundColor: NeutralColors.white,
      pointerEvents: 'none',
    },
    status: { position: 'absolute', right: -7, bottom: -9, pointerEvents: 'none' },
    check: { width: 28, height: 28 },
    lock: { width: 30, height: 31 },
    opening: { width: 60, height: 63, marginRight: side / 2 - 23, marginBottom: side / 2 - 40 },
    rays: { position: 'absolute', top: -side / 2, right: -side / 2, bottom: -side / 2, left: -side / 2 },
    whole: { width: '100%', height: '100%' },
  });
});
