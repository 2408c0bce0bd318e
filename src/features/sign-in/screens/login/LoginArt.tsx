/*
 * Shows the picture of the login screen with a looping animation laid over it. The prop isNew
 * chooses both layers together: the edition's picture with its matching animation, or the greeting
 * pair. The animations are built once when the module loads, not at each render. On weak devices
 * or with reduced motion the picture stands alone.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useEventListener } from '@/ui/hooks/useEventListener';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { ottoAnimation } from './ottoAnimation';

/** He holds up the name; each edition has him in another mood. */
const holdingTheName = {
  size: [350, 300],
  eye: [15.4, 18.1],
  glints: [
    [52, 112],
    [100, 56],
    [168, 26],
    [232, 26],
    [298, 62],
    [338, 126],
  ],
} as const;
/**
 * The eyes lie mirrored about the middle of the 350 wide frame: (149.5 + 200.5) / 2 = 175.
 */
const left = [149.5, 201] as const;
const right = [200.5, 201] as const;
/**
 * The keys have to match what SkuUtils.edition() returns. The entries differ just in the eyes
 * listed: none, the left one, or both.
 */
const nameAnimations = {
  lrm1: ottoAnimation({ ...holdingTheName, eyes: [] }),
  lrm2: ottoAnimation({ ...holdingTheName, eyes: [left] }),
  lrm3: ottoAnimation({ ...holdingTheName, eyes: [left, right] }),
};
const helloAnimation = ottoAnimation({ size: [231, 190], eye: [13.1, 15.4], eyes: [[94.3, 97.8]], glints: [[54, 32]] });

const kEntry = { delay: 100, duration: 600, toValue: 1, easing: easings.outBack };
const kPause = 900;

/** Otto, alive. `isNew`: with the game's name in his arms. */
export const LoginArt = observer(function LoginArt({ isNew }: { isNew: boolean }) {
  const player = useRef<LottieHandle>(null);
  // Starts the animation again when the app comes back. Without a mounted animation the handle is
  // null and nothing happens.
  useEventListener(AppLifeCycleEvent.WarmLaunch, () => player.current?.play());
  const isStill = DeviceInfoService.isLowEndDevice() || isMotionReduced();
  return (
    <ZoomInView animationConfig={kEntry} style={styles.art}>
      <Image
        source={isNew ? SkuUtils.getLoginIcon() : Images.icon_onboardingv2_authentication_dialog}
        style={styles.picture}
      />
      {!isStill && (
        <View style={styles.animation}>
          <OverlayLottie
            ref={player}
            key={String(isNew)}
            source={isNew ? nameAnimations[SkuUtils.edition()] : helloAnimation}
            loop
            delay={kPause}
            style={styles.picture}
          />
        </View>
      )}
    </ZoomInView>
  );
});

/**
 * Picture and animation share one style, which keeps them at the same size. The layer on top lets
 * touches through.
 */
const styles = StyleSheet.create({
  art: { flex: 1, width: '100%' },
  picture: { width: '100%', height: '100%', resizeMode: 'contain' },
  animation: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
