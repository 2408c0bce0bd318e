import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { between } from '@/ui/animation/between';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Avatar } from '@/ui/players/Avatar';

const animationOverrides = [{ ...kMiddleContentStandardScaleAnimation, extraEntryDuration: 1000 }];

/** The player has reached the week's goal. */
export const WeeklyChallengeCompletionDialog = observer(function WeeklyChallengeCompletionDialog() {
  const store = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  const { badge, newMysteryBoxes } = store;
  useMountEffect(() => store.acknowledgeChallengeComplete());
  /** With a title the boxes announce themselves: they fly into the tray once this dialog has gone. */
  const showReward = () => {
    const title = loc('mystery_box_congrats');
    for (const box of newMysteryBoxes) box.setContextualData({ feature: ChallengeType.Weekly, title, subtitle: '' });
  };
  return (
    <StandardOverlay
      title={loc('weekly_challenge_complete_title')}
      subtext={loc('weekly_challenge_complete_subtitle')}
      middleContent={<BadgeForPlayer />}
      animationOverrides={animationOverrides}
      message={
        badge
          ? sprintf(loc('weekly_challenge_complete_message'), badge.name)
          : loc('weekly_challenge_complete_message_without_badge')
      }
      // The box may be opened on another device meanwhile.
      buttonText={loc(
        newMysteryBoxes.length > 0 ? 'weekly_challenge_see_reward' : 'weekly_challenge_complete_cta_no_reward',
      )}
      onPress={showReward}
    />
  );
});

/** The badge grows large, and then settles at the player's picture. */
const BadgeForPlayer = observer(function BadgeForPlayer() {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { badgeImageSource } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  const [growth] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  const [settling] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useMountEffect(() => {
    const animation = Animated.sequence([
      Animated.timing(growth, { toValue: 1, duration: 800, easing: Easing.elastic(2), useNativeDriver: true }),
      Animated.timing(settling, { toValue: 1, duration: 500, easing: easings.linear, useNativeDriver: true }),
    ]);
    if (!isMotionReduced()) animation.start();
    return () => animation.stop();
  });
  const transform = [
    { translateX: between(settling, 0, 50) },
    { translateY: between(settling, 0, 37.5) },
    { scale: Animated.multiply(between(growth, 0.2, 2), between(settling, 1, 0.5)) },
  ];
  return (
    <View style={styles.centre}>
      <Avatar user={loggedInUser} size={150} />
      <Animated.Image source={badgeImageSource} resizeMode="contain" style={[styles.badge, { transform }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', width: 200, height: 200 },
  badge: { position: 'absolute', top: 55, left: 55, width: 90, height: 90 },
});
