import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { CoinProductType } from '@/features/economy';
import { CustomEasing } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { motion } from '@/ui/theme/tokens';
import { lottieStarsAnimData } from '../cards/capstoneStars';
import { CollectionColors } from '../featureColours';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import type { PartyTiming } from './partyTiming';
import { seatsAround } from './seats';

/** In points. */
const kArea = 374;
const kRadius = 146;
const kCapstone = 128;
const sizes: Readonly<Partial<Record<CoinProductType, number>>> = {
  [CoinProductType.ProfileFrame]: 78,
  [CoinProductType.Sticker]: 78,
  [CoinProductType.Tileset]: 54,
};

interface GoodsAroundPrizeProps {
  collection: CollectionModel;
  timing: PartyTiming;
}

/** Kind by kind they fly off, each the last of its kind first. */
const inFlightOrder = ({ allItemsByType }: CollectionModel): readonly CollectionItemModel[] => {
  const { other, profileFrames, stickers, tilesets } = allItemsByType;
  return [profileFrames, stickers, tilesets, other].flatMap(items => items.toReversed());
};

/** All that a collection gives flies into its prize, which lights up, and shines around it from then on. */
export function GoodsAroundPrize({ collection, timing }: GoodsAroundPrizeProps) {
  const { collectionItemPreview } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const flying = inFlightOrder(collection);
  const { capstone } = collection;
  return (
    <View style={styles.area}>
      <View style={styles.path} />
      {seatsAround(collection).map(({ item, turn }) => {
        const size = sizes[item.product_type!] ?? 70;
        return (
          <Satellite
            key={item.product_identifier}
            place={{ x: Math.sin(turn) * kRadius, y: -Math.cos(turn) * kRadius }}
            start={timing.startOf(flying.indexOf(item))}
            timing={timing}
          >
            {collectionItemPreview(item, size)}
          </Satellite>
        );
      })}
      {capstone && <Prize landed={timing.landed}>{collectionItemPreview(capstone, kCapstone)}</Prize>}
    </View>
  );
}

interface SatelliteProps {
  /** From the middle. */
  place: { readonly x: number; readonly y: number };
  /** Milliseconds. */
  start: number;
  timing: PartyTiming;
  children: ReactNode;
}

/** It flies into the middle, and is back in its place once all have landed. */
function Satellite({ children, place, start, timing: { flight, landed } }: SatelliteProps) {
  /** 1 is in the middle, and 2 back in its place. */
  const [way] = useState(() => new Animated.Value(isMotionReduced() ? 2 : 0));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const how = { useNativeDriver: true, isInteraction: false };
    const { duration } = motion.rewardPop;
    const movement = Animated.sequence([
      Animated.delay(start),
      Animated.timing(way, { ...how, toValue: 1, duration: flight, easing: CustomEasing.inOutCubic }),
      Animated.delay(landed - start - flight + duration),
      Animated.timing(way, { ...how, toValue: 2, duration, easing: CustomEasing.outCubic }),
    ]);
    movement.start();
    return () => movement.stop();
  });
  const along = (inputRange: number[], outputRange: number[]) => way.interpolate({ inputRange, outputRange });
  const there = [0, 1, 2];
  return (
    <Animated.View
      style={[
        styles.satellite,
        {
          opacity: along([0, 0.85, 1, 1.3, 2], [1, 1, 0, 0, 1]),
          transform: [
            { translateX: along(there, [place.x, 0, place.x]) },
            { translateY: along(there, [place.y, 0, place.y]) },
            { scale: along(there, [1, 0.35, 1]) },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/** It glows as the goods arrive, and pops with the last one. */
function Prize({ children, landed }: { children: ReactNode; landed: number }) {
  const [glow] = useState(() => new Animated.Value(0));
  const [pop] = useState(() => new Animated.Value(0));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const how = { useNativeDriver: true, isInteraction: false };
    const { duration } = motion.rewardPop;
    const movement = Animated.sequence([
      Animated.timing(glow, { ...how, toValue: 1, duration: landed, easing: CustomEasing.inOutCubic }),
      Animated.parallel([
        Animated.timing(glow, { ...how, toValue: 0.35, duration }),
        Animated.timing(pop, { ...how, toValue: 1, duration }),
      ]),
    ]);
    movement.start();
    return () => movement.stop();
  });
  const scale = pop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.88, 1.16, 1] });
  return (
    <>
      <Animated.View style={[styles.glow, { opacity: isMotionReduced() ? 0.35 : glow }]} />
      {!isMotionReduced() && (
        <OverlayLottie source={particlesAnimation} delay={Math.max(0, landed - 200)} style={styles.burst} />
      )}
      <Animated.View style={[styles.satellite, !isMotionReduced() && { transform: [{ scale }] }]}>
        {children}
      </Animated.View>
      {!isMotionReduced() && <OverlayLottie loop source={lottieStarsAnimData} delay={landed} style={styles.stars} />}
    </>
  );
}

const centred = (width: number, height = width) => ({
  position: 'absolute' as const,
  left: (kArea - width) / 2,
  top: (kArea - height) / 2,
  width,
  height,
  pointerEvents: 'none' as const,
});

const kGlow = 230;

const styles = StyleSheet.create({
  area: { width: kArea, height: kArea, pointerEvents: 'none' },
  satellite: { ...centred(kArea), alignItems: 'center', justifyContent: 'center' },
  path: {
    ...centred(2 * kRadius),
    borderWidth: 3,
    borderStyle: 'dotted',
    borderRadius: kRadius,
    borderColor: CollectionColors.path,
  },
  glow: {
    ...centred(kGlow),
    backgroundImage: `radial-gradient(circle, ${CollectionColors.glow}, ${CollectionColors.glow}00 68%)`,
  },
  burst: centred(kArea, 200),
  stars: centred(170, 220),
});
