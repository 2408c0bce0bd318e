/*
 * Shows a full-screen celebration over the current screen: rays and confetti behind, an optional
 * ribbon, and the children dropping into the middle. Mounting plays the sound and starts the
 * closing timer, while the visible parts run on delays counted from that same moment, so the
 * constants have to be tuned together. The ribbon is a standard overlay banner, which gets an
 * overlay context of its own here because no standard overlay surrounds it. With reduced motion
 * the rays, the confetti and the drop are left out, but ribbon, content and sound stay.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { between } from '@/ui/animation/between';
import { CustomEasing } from '@/ui/animation/easings';
import { FadeInView, FadeOutView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useTransition } from '@/ui/animation/useTransition';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayGeneric } from '@/ui/overlay/generic/OverlayGeneric';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayAnimationSequence } from '@/ui/overlay/standard/OverlayAnimationSequence';
import { OverlayBanner } from '@/ui/overlay/standard/OverlayBanner';
import { OverlayContext } from '@/ui/overlay/standard/OverlayContext';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';

interface SeasonPassCelebrationOverlayProps {
  /**
   * Left out, there is no ribbon at all; an empty string would still draw one.
   */
  title?: string | undefined;
  /**
   * On by default. With false no timer is set and whoever shows the overlay has to close it, yet
   * the confetti still fades after 4000 ms.
   */
  shouldAutoClose?: boolean | undefined;
  /** What is celebrated. */
  children?: ReactNode;
}

/** In milliseconds. */
const kAutoClose = 4200;
/**
 * The content fades in from 70 to 270 ms and goes on shrinking into place until 570 ms. The
 * confetti's fade starts at 4200 - 200 = 4000 ms, so that it is over just as the timer closes the
 * overlay.
 */
const [kContentDelay, kEffectsDelay, kFade, kDrop] = [70, 160, 200, 500];
const kBannerDelay = 440;

const theme = getDialogThemeContext(DialogTheme.Dark);

/** Rays, confetti and a ribbon around something great. It closes by itself. */
export const SeasonPassCelebrationOverlay = observer(function SeasonPassCelebrationOverlay({
  children,
  shouldAutoClose = true,
  title,
}: SeasonPassCelebrationOverlayProps) {
  // May be missing, hence the optional call in the timer: without a controller the timer runs out
  // and nothing closes.
  const controller = useDialogController();
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  // Drives the scale from 2 down to 1. It shares its delay with the content's fade, so the picture
  // is never seen waiting at double size.
  const drop = useTransition({}, { delay: kContentDelay, duration: kDrop, easing: CustomEasing.easeOutBack });
  const isStill = isMotionReduced();
  useMountEffect(() => {
    void soundService.playSound(Sound.CelebratoryMoment);
    if (!shouldAutoClose) return undefined;
    const timer = setTimeout(() => void controller?.dismiss(), kAutoClose);
    // An overlay that goes before its time must not dismiss anything later.
    return () => clearTimeout(timer);
  });
  return (
    <OverlayGeneric fullScreen forceInset={noInset}>
      <View style={styles.root}>
        <FadeInView animationConfig={{ delay: kEffectsDelay, duration: kFade }} style={styles.effects}>
          {!isStill && (
            <>
              <OverlayLottie loop source={RaysLottieData} style={styles.rays} />
              <FadeOutView animationConfig={{ delay: kAutoClose - kFade, duration: kFade }} style={styles.whole}>
                <OverlayLottie
                  source={particlesAnimation}
                  delay={kEffectsDelay}
                  resizeMode="cover"
                  style={styles.whole}
                />
              </FadeOutView>
            </>
          )}
          {title !== undefined && <Banner title={title} />}
        </FadeInView>
        <FadeInView animationConfig={{ delay: kContentDelay, duration: kFade }}>
          <Animated.View style={[styles.content, !isStill && { transform: [{ scale: between(drop, 2, 1) }] }]}>
            {children}
          </Animated.View>
        </FadeInView>
      </View>
    </OverlayGeneric>
  );
});

/**
 * Lives outside the component, so each render passes the same object.
 */
const noInset = { top: 'never' } as const;

const Banner = observer(function Banner({ title }: { title: string }) {
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass).currentSeasonPassChallenge;
  // Built once per mount, so that a new render does not replace the sequence while it runs. The
  // setters are null because there are no buttons or background taps here to control.
  const [context] = useState(() => ({
    animationSequence: new OverlayAnimationSequence({
      bannerText: title,
      animationOverrides: [{ element: OverlayElement.Banner, extraEntryDelay: kBannerDelay }],
    }),
    setOverrideProps: null,
    setButtonsEnabled: null,
    setInteractionsEnabled: null,
    setBackgroundTapOverride: null,
  }));
  return (
    <OverlayContext value={context}>
      <DialogThemeContext value={theme}>
        <OverlayBanner text={title} bannerLottie={season?.claimBannerAnimationSource} style={styles.banner} />
      </DialogThemeContext>
    </OverlayContext>
  );
});

/**
 * The effects take no touches, and the content comes after them in the tree, so it is drawn on
 * top.
 */
const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
  effects: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  whole: StyleSheet.absoluteFill,
  rays: { position: 'absolute', width: 600, height: 600 },
  banner: { position: 'absolute', top: '18%', marginTop: 45 },
  content: { alignItems: 'center', width: 300 },
});
