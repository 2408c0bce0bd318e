/*
 * Shows the main button on top of a pill that can stretch to the left and show a label. Three
 * things move the pill, all through one shared motion: coming home replays the stretch, opening
 * the menu shrinks it, and the store's tooltip state grows or shrinks it. For the tooltip, control
 * goes round in a circle: Show grows the pill, then the dialog opens, and its dismissal sets Hide,
 * which shrinks the pill again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useFabMotion, useGrowAnimation, useReplayAnimation, useShrinkAnimation } from './fabAnimations';
import { useFullFabWidth } from './FabButton';
import { kAnimationCooldown, kFABMainButtonImageSize, NuxTooltipState, useFabSizes } from './fabConstants';
import { FabPill } from './FabPill';
import { MainActionButton, type MainButtonProps } from './MainActionButton';
import { MoreGamesMoreFunDialog } from './MoreGamesMoreFunDialog';
import { useFabGameListReady } from './useFabGameListReady';
import './texts/fabTexts';

/** On a tablet the whole width would be too much. */
const kMaxWidth = 350;
const kTooltipDistance = 8;

/** Above the pill, for as long as the player likes. */
function showTooltip(pill: HostInstance | null, pillWidth: number): void {
  // Without a mounted view nothing is measured and no tooltip appears. What is measured is the box
  // of fixed size around the pill, so the stretched width has to come in as pillWidth; the right
  // edge is the same for both.
  pill?.measureInWindow((left, top, width) => {
    const right = ScreenSize.windowWidth() - left - width;
    // Distances count from the window's far edges. With a window 800 high and the button's top at
    // 700, bottom is 800 - 700 + 8 = 108, which puts the tooltip 8 above the button.
    const bottom = ScreenSize.windowHeight() - top + kTooltipDistance;
    const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show(
      () => (
        <DialogFadingAnimation style={StyleSheet.absoluteFill}>
          <DialogTapToClose>
            <MoreGamesMoreFunDialog
              onPress={() => controller.dismiss()}
              style={[styles.tooltip, { right, bottom, width: pillWidth }]}
            />
          </DialogTapToClose>
          <DialogBackButtonHandler />
        </DialogFadingAnimation>
      ),
      { blockerType: BlockerType.None, name: 'MoreGamesMoreFunDialog', leavesAds: true },
    );
    // Tied to the dismissal and not to the press, so that a tap beside the tooltip or the back
    // button also leads to Hide and the pill does not stay wide.
    const hide = () => DependencyContainer.get(ScreenStoreTypes.Fab).setNuxTooltipState(NuxTooltipState.Hide);
    void controller.whenDismissed.then(hide);
  });
}

/** The main button of new players: each time they come home it stretches and says what it is for. */
export const FabCTAButton = observer(function FabCTAButton(props: MainButtonProps) {
  const { isOpen, onPress } = props;
  const fabStore = DependencyContainer.get(ScreenStoreTypes.Fab);
  const { kFABMainButtonSize } = useFabSizes();
  // A window 360 wide leaves 320 after the margin of 40, which is used as it is; one 800 wide
  // leaves 760, which is cut to 350.
  const pillWidth = Math.min(kMaxWidth, useFullFabWidth());
  const isReady = useFabGameListReady();
  const motion = useFabMotion(false);
  const grow = useGrowAnimation(motion);
  const shrink = useShrinkAnimation(motion);
  const replay = useReplayAnimation(motion);
  // Starts one whole cooldown in the past, so that the first visit is never too soon, even just
  // after launch. A ref, because changing it need not draw anything.
  const lastCall = useRef(-kAnimationCooldown);
  const place = useRef<HostInstance>(null);

  useFocusEffect(
    useCallback(() => {
      // The time is noted only when the movement really plays, so a visit before the list is ready
      // does not use up the cooldown. When isReady turns true while the player is at home, the
      // callback changes and the effect runs again.
      const isTooSoon = performance.now() - lastCall.current < kAnimationCooldown;
      if (!isReady || isTooSoon || isMotionReduced()) return;
      lastCall.current = performance.now();
      replay();
      // oxlint-disable-next-line react/exhaustive-deps -- it plays as the player comes home
    }, [isReady]),
  );
  // Acts on opening alone; closing the menu leaves the pill as it is. As an effect event it uses
  // the latest shrink without making the effect run again on other renders.
  const makeRoom = useEffectEvent(() => isOpen && shrink());
  useEffect(() => void makeRoom(), [isOpen]);

  const followTooltip = useEffectEvent(() => {
    // The pill stays wide below the tooltip.
    if (fabStore.nuxTooltipState === NuxTooltipState.Show) grow(() => showTooltip(place.current, pillWidth));
    if (fabStore.nuxTooltipState === NuxTooltipState.Hide) shrink();
  });
  // Reading the state here, during render, is also what makes the observer draw again when the
  // store changes it.
  useEffect(() => followTooltip(), [fabStore.nuxTooltipState]);

  // The outer view keeps the round size while the pill inside is positioned absolutely, so
  // stretching moves nothing around it and the measured place stays put.
  return (
    <View ref={place} style={{ width: kFABMainButtonSize, height: kFABMainButtonSize }}>
      <FabPill
        motion={motion}
        collapsedWidth={kFABMainButtonSize}
        expandedWidth={pillWidth}
        onPress={onPress}
        text={loc('fab_start_game')}
        fontSize={25}
        colours={SkuUtils.getColours().MainColors.fabStartGameButtonGradientColors}
        logoSize={kFABMainButtonImageSize}
        style={styles.pill}
      >
        <Animated.View style={[styles.plus, { opacity: motion.iconOpacity }]}>
          <MainActionButton {...props} />
        </Animated.View>
      </FabPill>
    </View>
  );
});

const styles = StyleSheet.create({
  /** It grows to the left. */
  pill: { position: 'absolute', right: 0 },
  plus: { position: 'absolute', right: 0 },
  tooltip: { position: 'absolute' },
});
