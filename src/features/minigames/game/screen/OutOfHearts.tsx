import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, type EasingFunction, Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MinigameEventsMemoryMatchColors, MinigameEventsWordHuntColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventStaticImageName } from '../../models/minigameNames';

interface OutOfHeartsProps {
  event: MinigameEvent;
  /** The banner has gone; the board stays dark. */
  onGone: () => unknown;
}

const { heart_empty_large, flips } = MinigameEventStaticImageName;
const { inOutCubic, outBack } = easings;
/** The heart that breaks in the gauge is seen first. */
const kBefore = kSecondInMillis;
const kUntilSound = 1350;
const kShown = 2 * kSecondInMillis;
const kDark = 0.5;

const go = (value: Animated.Value, toValue: number, duration: number, easing: EasingFunction = inOutCubic) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

class BannerMotion {
  readonly darkOverlayOpacity = new Animated.Value(0);
  readonly bannerScaleX = new Animated.Value(isMotionReduced() ? 1 : 0);
  readonly bannerOpacity = new Animated.Value(0);
  readonly bannerTextOpacity = new Animated.Value(0);
  readonly bannerHeartOpacity = new Animated.Value(0);
  readonly bannerHeartScale = new Animated.Value(isMotionReduced() ? 1 : 0.5);

  open(): Animated.CompositeAnimation {
    const later = (animation: Animated.CompositeAnimation) => Animated.sequence([Animated.delay(150), animation]);
    return Animated.sequence([
      Animated.delay(kBefore),
      go(this.darkOverlayOpacity, kDark, 300),
      Animated.parallel([
        go(this.bannerOpacity, 1, 300),
        later(go(this.bannerScaleX, 1, 400, outBack)),
        later(go(this.bannerTextOpacity, 1, 300)),
        later(go(this.bannerHeartOpacity, 1, 300)),
        later(go(this.bannerHeartScale, 1, 400, outBack)),
      ]),
      Animated.delay(kShown),
      Animated.parallel(
        [this.bannerOpacity, this.bannerTextOpacity, this.bannerHeartOpacity].map(value => go(value, 0, 200)),
      ),
    ]);
  }
}

/** Tells that the last heart or turn is gone. */
export const OutOfHearts = observer(function OutOfHearts({ event, onGone }: OutOfHeartsProps) {
  const { getMinigameEventStaticImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const [motion] = useState(() => new BannerMotion());
  useMountEffect(() => {
    const timer = setTimeout(() => void soundService.playSound(Sound.MemoryMatchFail), kUntilSound);
    const opening = motion.open();
    opening.start(({ finished }) => finished && onGone());
    return () => {
      clearTimeout(timer);
      opening.stop();
    };
  });
  const isHunt = event.isWordFlip;
  const text = loc(isHunt ? 'minigame_events_out_of_hearts' : 'minigame_events_out_of_flips');
  useAnnouncement(text);
  const { outOfHeartsGradient } = isHunt ? MinigameEventsWordHuntColors : MinigameEventsMemoryMatchColors;
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.dark, { opacity: motion.darkOverlayOpacity }]} />
      <Animated.View
        style={[styles.band, { opacity: motion.bannerOpacity, transform: [{ scaleX: motion.bannerScaleX }] }]}
      >
        <Gradient
          colors={outOfHeartsGradient}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Animated.View style={{ opacity: motion.bannerHeartOpacity, transform: [{ scale: motion.bannerHeartScale }] }}>
        <Image
          source={getFastImageSourceWithWebCacheControl(
            getMinigameEventStaticImageSource(isHunt ? heart_empty_large : flips),
          )}
          resizeMode="contain"
          style={styles.heart}
        />
      </Animated.View>
      <Animated.View style={{ opacity: motion.bannerTextOpacity }}>
        <FittingText numberOfLines={1} style={styles.text}>
          {text}
        </FittingText>
      </Animated.View>
    </View>
  );
});

const kHeight = 132;

const styles = StyleSheet.create({
  /** No tile can be pressed through it. */
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 4 },
  dark: { ...StyleSheet.absoluteFill, backgroundColor: NeutralColors.black },
  band: { position: 'absolute', left: 0, right: 0, height: kHeight },
  heart: { width: 64, height: 64 },
  text: { fontFamily: FontNames.museo900, fontSize: 30, lineHeight: 36, color: NeutralColors.white },
});
