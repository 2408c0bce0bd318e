/*
 * Shows a closed gift under confetti and a title, and hands the same rewardsData on to
 * RuxRewardContentsDialog when the player presses the button. Nothing is fetched here, as the
 * rewards are known before the dialog opens. The box runs on its own beside that: it goes from its
 * start phase to a looping idle phase after a timer or a warm launch, and the button does not
 * depend on which phase is showing.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import type { BoxPhase } from '../animations/boxAnimation';
import { MysteryBoxUtils } from '../boxes/MysteryBoxUtils';
import { RewardsTitle } from '../boxes/pages/RewardsTitle';
import { RewardsOverlay } from '../boxes/RewardsOverlay';
import type { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { kMysteryBoxAssetName, kUniqueRuxRewardContentsKey, RuxRewardContentsDialog } from './RuxRewardContentsDialog';
import { WelcomeBanner } from './WelcomeBanner';

const kBackgroundAssetName = 'mystery_box_bronze_03';
/** Milliseconds until the box has landed, and until it can be opened. */
const kLanding = 2000;
/**
 * Shorter than the landing, so the button fades in from 900 to 1200 ms while the box is still in
 * its start phase.
 */
const kButtonDelay = 900;

/** A gift for a player who has come back. It waits to be opened. */
export const RuxRewardBoxDialog = observer(({ rewardsData }: { rewardsData: MysteryBoxRewardsData }) => {
  const controller = useDialogController();
  // A ref changes at once, without waiting for a render, so a second quick press finds it set and
  // does not show the contents twice.
  const isOpening = useRef(false);

  function open(): void {
    if (isOpening.current) return;
    isOpening.current = true;
    // The next dialog opens before this one closes, so that no popup comes between.
    const show = () => <RuxRewardContentsDialog rewardsData={rewardsData} />;
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(show, { name: kUniqueRuxRewardContentsKey });
    void controller?.dismiss();
  }

  return (
    <RewardsOverlay>
      <WelcomeBanner />
      <RewardsTitle title={loc('rux_rewards_welcome_back')} subtitle={loc('rux_rewards_subtitle')} isSkipping />
      <View style={styles.stage}>
        <WaitingBox />
      </View>
      <FadeInView animationConfig={{ delay: kButtonDelay, duration: 300 }} style={styles.button}>
        <OverlayPrimaryButton keepOpenOnPress text={loc('mystery_box_open_cta')} onPress={open} />
      </FadeInView>
    </RewardsOverlay>
  );
});

/** Falls, lands, and breathes from then on. */
function WaitingBox() {
  // React calls the function once, on mount. With reduced motion the box starts out as landed and
  // the fall is left out.
  const [hasLanded, setLanded] = useState(isMotionReduced);
  // Animations do not go on after the app was in the background. New ones take their place.
  const [returns, setReturns] = useState(0);
  useMountEffect(() => {
    const timer = setTimeout(() => setLanded(true), kLanding);
    return () => clearTimeout(timer);
  });
  useEventListener(AppLifeCycleEvent.WarmLaunch, () => {
    // A return within the first two seconds skips the rest of the fall. The timer then sets the
    // same value again, which changes nothing.
    setLanded(true);
    // The count is part of the key below, and a new key makes React mount a new animation in place
    // of the stopped one.
    setReturns(count => count + 1);
  });
  const draw = (assetName: string, phase: BoxPhase) => (
    <OverlayLottie
      key={`${phase} ${returns}`}
      source={MysteryBoxUtils.getRewardsFlowAnimForMysteryBoxWithAssetName(assetName, phase)}
      loop={hasLanded}
      autoPlayDisabled={isMotionReduced()}
      style={styles.picture}
    />
  );
  // The background comes first so that it lies beneath the box. Both fill the same square.
  return (
    <View style={styles.box}>
      {draw(kBackgroundAssetName, hasLanded ? 'idle_bg' : 'start_bg')}
      {draw(kMysteryBoxAssetName, hasLanded ? 'idle' : 'start')}
    </View>
  );
}

const kBox = 250;

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { width: kBox, height: kBox },
  picture: { ...StyleSheet.absoluteFill },
  button: { alignSelf: 'center', width: '100%', maxWidth: 375, paddingBottom: 40 },
});
