/*
 * Draws the badge on a tab: a hopping icon for further goals, a bubble with a count for the other
 * types. `shouldShowBadge` drives both the opacity and the hopping. A hidden badge stays mounted
 * and laid out with no opacity, so its `ref` can be measured before it is seen.
 */
import { type Ref, useEffect, useState } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { CustomEasing, easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { Bubble } from '@/ui/controls/Bubble';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassBadgeType } from '../models/SeasonPassBadgeType';

interface TabbedPersonalGoalsSeasonPassBadgeProps {
  badge: {
    readonly badgeType: SeasonPassBadgeType;
    readonly shouldShowBadge: boolean;
    /** How much waits there to be claimed. */
    readonly count: number;
  };
  ref?: Ref<HostInstance> | undefined;
}

/** Milliseconds. What has just been claimed has landed by then. */
const kPause = 640;
const coming = { duration: 200, easing: CustomEasing.inOutCubic };
const atOnce = { duration: 0, easing: easings.linear };

/** Calls to the tab on which it lies. Presses go through to the tab. */
export function TabbedPersonalGoalsSeasonPassBadge({ badge, ref }: TabbedPersonalGoalsSeasonPassBadgeProps) {
  const { badgeType, count, shouldShowBadge } = badge;
  // `Unknown` also ends up as a bubble, which `SeasonTabs` keeps hidden through `shouldShowBadge`.
  const isMore = badgeType === SeasonPassBadgeType.MoreGoals;
  // Further goals call without a wait. A count waits 640 milliseconds and fades in over 200, so it
  // is fully there after 840.
  const opacity = useAnimatedToggle(shouldShowBadge, { ...coming, delay: isMore ? 0 : kPause }, atOnce);
  return (
    <Animated.View ref={ref} collapsable={false} style={[styles.badge, { opacity }]}>
      {isMore ? (
        <SeasonPassTabMoreGoalsIcon isEnabled={shouldShowBadge} />
      ) : (
        <Bubble value={count} fontSize={13} style={styles.bubble} textStyle={styles.count} />
      )}
    </Animated.View>
  );
}

/**
 * `isInteraction: false` matters for an endless loop: otherwise it would hold up work that waits
 * for interactions to end.
 */
const hop = (value: Animated.Value, toValue: number, easing: (t: number) => number, delay = 0) =>
  Animated.timing(value, { toValue, duration: 350, delay, easing, isInteraction: false, useNativeDriver: true });

/** Hops as long as it shows. */
function SeasonPassTabMoreGoalsIcon({ isEnabled }: { isEnabled: boolean }) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isEnabled || isMotionReduced()) return undefined;
    // One round takes 1050 milliseconds: 350 up by 4 points, 350 of rest at the top and 350 back
    // down.
    const hops = Animated.loop(
      Animated.sequence([hop(offset, -4, easings.ease), hop(offset, 0, CustomEasing.easeOutBack, 350)]),
    );
    hops.start();
    return () => {
      hops.stop();
      // Stopping leaves the value where the hop was, so without this the icon could remain above
      // its place.
      offset.setValue(0);
    };
  }, [isEnabled, offset]);
  return (
    <View style={styles.disc}>
      <Animated.Image source={Images.icon_pgl_sp} style={{ transform: [{ translateY: offset }] }} />
    </View>
  );
}

/**
 * Both the height and the least width, so a short count sits in a circle of radius 11 and a longer
 * one stretches it into a pill.
 */
const kSize = 22;

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -7, right: 0, pointerEvents: 'none' },
  bubble: {
    justifyContent: 'center',
    minWidth: kSize,
    height: kSize,
    paddingHorizontal: 5,
    borderWidth: 2,
    borderRadius: kSize / 2,
    backgroundColor: MainColors.badge,
  },
  count: { fontFamily: FontNames.museo700, lineHeight: 16, color: NeutralColors.white },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderWidth: 2,
    borderColor: NeutralColors.white,
    borderRadius: 14,
    backgroundColor: MainColors.badge,
  },
});
