import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { AppEvents } from '@/core/events/AppEvents';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { loc } from '@/core/text/loc';
import { between } from '@/ui/animation/between';
import { useDependency } from '@/ui/hooks/useDependency';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { NeutralColors } from '@/ui/theme/tokens';
import { DrawerMotion } from './DrawerMotion';
import { kRewardDrawerButtonHeight, RewardDrawerButtonWithTooltip } from './RewardDrawerButton';
import { rewardDrawerColors } from './RewardDrawerColors';
import { RewardDrawerState } from './RewardDrawerState';
import { RewardDrawerTaxonomy } from './RewardDrawerTaxonomy';

const { Closed, Open, Opening } = RewardDrawerState;

/** How much of the window the drawer may cover, below the player's name. */
const kLargestShare = 0.68;

/** Hangs below the player's name, and slides down over the games. */
export default observer(function RewardDrawer() {
  const store = useDependency(ScreenStoreTypes.RewardDrawer);
  const { height: windowHeight } = useWindowDimensions();
  const [contentHeight, setContentHeight] = useState(0);
  const height = Math.min(contentHeight, windowHeight * kLargestShare);
  const [motion] = useState(() => new DrawerMotion());
  const { progress, panHandlers } = motion;
  useEffect(() => void (motion.height = height), [motion, height]);
  const { isOut, sections } = store;

  const close = () => {
    if (store.drawerState === Closed) return;
    RewardDrawerTaxonomy.trackRewardDrawerClosed();
    motion.move(false);
  };
  const toggle = () => {
    RewardDrawerTaxonomy.trackRewardDrawerClick();
    if (store.drawerState === Open || store.drawerState === Opening) return close();
    RewardDrawerTaxonomy.trackRewardDrawerOpened();
    return motion.move(true);
  };
  useEventListener(HudWithRewardDrawerEvent.OpenDrawer, () => {
    if (store.drawerState !== Closed || store.sections.length === 0) return;
    store.setHasDrawerAutoPoppedThisSession(true);
    store.setIsDrawerCurrentlyAutoPopped(true);
    RewardDrawerTaxonomy.trackRewardDrawerAutoOpened();
    motion.move(true);
  });
  useEventListener(HudWithRewardDrawerEvent.CloseDrawer, close);
  useHardwareBack(() => {
    if (store.drawerState === Closed) return false;
    close();
    return true;
  });
  useMountEffect(() => {
    store.setMounted(true);
    const stop = reaction(
      () => store.isOut,
      isStillOut => !isStillOut && motion.reset(),
      { name: 'RewardDrawer.reset' },
    );
    return () => {
      stop();
      store.setMounted(false);
    };
  });

  const colors = rewardDrawerColors();
  const slide = between(progress, -height, 0);
  return (
    <View pointerEvents="box-none" style={[styles.drawer, { height: windowHeight }]}>
      {isOut && (
        <Animated.View style={[styles.dim, { opacity: progress }]}>
          <Pressable accessibilityLabel={loc('drawer_close')} onPress={close} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
      <View pointerEvents="box-none" style={styles.clip}>
        {isOut && (
          <Animated.View style={[styles.content, { height: height || undefined, transform: [{ translateY: slide }] }]}>
            <Gradient
              colors={[
                colors.contentsBackgroundGradientStart,
                colors.contentsBackgroundGradientMiddle,
                colors.contentsBackgroundGradientEnd,
              ]}
              locations={[0.15, 0.5, 1]}
              useAngle
              angle={45}
              style={StyleSheet.absoluteFill}
            />
            <ScrollView onContentSizeChange={(_, size) => setContentHeight(size)}>
              {sections.map(({ kind, Component }) => (
                <Component key={kind} />
              ))}
              <View style={styles.foot} />
            </ScrollView>
          </Animated.View>
        )}
        <Animated.View {...panHandlers} style={{ transform: [{ translateY: between(progress, 0, height) }] }}>
          <RewardDrawerButtonWithTooltip
            event={AppEvents.ShowRewardDrawerTooltip}
            tooltipText={loc('onboarding_tooltip_rewards_and_challenges')}
            tooltipPosition="below"
            arrowAlignment="center"
            onPress={toggle}
          />
        </Animated.View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  drawer: { position: 'absolute', top: '100%', right: 0, left: 0, marginTop: -kRewardDrawerButtonHeight },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: `${NeutralColors.black}99` },
  /** What is closed lies hidden behind the player's name. */
  clip: { flex: 1, overflow: 'hidden' },
  content: { position: 'absolute', top: 0, right: 0, left: 0 },
  foot: { height: 14 },
});
