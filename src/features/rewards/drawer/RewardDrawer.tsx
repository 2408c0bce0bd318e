import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { loc } from '@/core/text/loc';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { between } from '@/ui/animation/between';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { announce } from '@/ui/platform/announce';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { NeutralColors } from '@/ui/theme/tokens';
import { DrawerContents } from './DrawerContents';
import { DrawerMotion } from './DrawerMotion';
import { kRewardDrawerButtonHeight, RewardDrawerButtonWithTooltip } from './RewardDrawerButton';
import { rewardDrawerColors } from './rewardDrawerColors';
import { RewardDrawerState } from './RewardDrawerState';
import { RewardDrawerTaxonomy } from './RewardDrawerTaxonomy';

const { Closed, Open, Opening } = RewardDrawerState;

/** How much of the window the drawer may cover, below the player's name. */
const kLargestShare = 0.68;

/** Hangs below the player's name, and slides down over the games. */
export default observer(function RewardDrawer() {
  const store = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const { height: windowHeight } = useWindowDimensions();
  const [motion] = useState(() => new DrawerMotion(store));
  const [contentHeight, setContentHeight] = useContentHeight(motion);
  const height = Math.min(contentHeight, windowHeight * kLargestShare);
  const { progress, panHandlers } = motion;
  useEffect(() => motion.setHeight(height), [motion, height]);
  const { isOut } = store;

  const { close, open, toggle } = useDrawerMoves(motion);
  useHardwareBack(() => {
    if (store.drawerState === Closed) return false;
    close();
    return true;
  });
  useMountEffect(() => {
    store.setMounted(true);
    return () => store.setMounted(false);
  });

  const slide = between(progress, -(height || windowHeight), 0);
  return (
    <View pointerEvents="box-none" style={[styles.drawer, { height: windowHeight }]}>
      <DeepLinkable>
        <LinkToDrawer onLink={open} />
      </DeepLinkable>
      {isOut && (
        <Animated.View style={[styles.dim, { opacity: progress }]}>
          <Pressable accessibilityLabel={loc('drawer_close')} onPress={close} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
      <View pointerEvents="box-none" style={styles.clip}>
        {isOut && (
          <Animated.View style={[styles.content, { height: height || undefined, transform: [{ translateY: slide }] }]}>
            <Ground />
            <DrawerContents onHeight={setContentHeight} />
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

/** Unknown again whenever the drawer has gone in: its next contents may be others. */
function useContentHeight(motion: DrawerMotion) {
  const store = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const state = useState(0);
  const [, setHeight] = state;
  const reset = (isOut: boolean) => {
    if (isOut) return;
    motion.reset();
    setHeight(0);
  };
  useMountEffect(() => reaction(() => store.isOut, reset, { name: 'RewardDrawer.reset' }));
  return state;
}

/** Opens and closes the drawer: for the player, for links, and for those who ask through the event bus. */
function useDrawerMoves(motion: DrawerMotion) {
  const store = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const isOpen = () => store.drawerState === Open || store.drawerState === Opening;
  const close = () => {
    if (store.drawerState === Closed) return;
    RewardDrawerTaxonomy.trackRewardDrawerClosed();
    motion.move(false);
  };
  const open = () => {
    if (isOpen()) return;
    RewardDrawerTaxonomy.trackRewardDrawerOpened();
    motion.move(true);
  };
  const toggle = () => {
    RewardDrawerTaxonomy.trackRewardDrawerClick();
    if (isOpen()) close();
    else open();
  };
  useEventListener(HudWithRewardDrawerEvent.OpenDrawer, () => {
    if (store.drawerState !== Closed || store.sections.length === 0) return;
    store.setHasDrawerAutoPoppedThisSession(true);
    store.setIsDrawerCurrentlyAutoPopped(true);
    RewardDrawerTaxonomy.trackRewardDrawerAutoOpened();
    announce(loc('drawer_button_text_challenges'));
    motion.move(true);
  });
  useEventListener(HudWithRewardDrawerEvent.CloseDrawer, close);
  useEventListener(NavigationEvent.Navigate, (route: NavigationRouteName) => {
    if (!navigationService.isOnGameList && route !== navigationService.rootRoute) close();
  });
  return { close, open, toggle };
}

const Ground = observer(function Ground() {
  const {
    contentsBackgroundGradientStart: start,
    contentsBackgroundGradientMiddle: middle,
    contentsBackgroundGradientEnd: end,
  } = rewardDrawerColors();
  return (
    <Gradient
      colors={[start, middle, end]}
      locations={[0.15, 0.5, 1]}
      useAngle
      angle={45}
      style={StyleSheet.absoluteFill}
    />
  );
});

/** Takes the links that lead here. */
const LinkToDrawer = ({ onLink, ref }: { onLink: () => unknown; ref?: Ref<IDeepLinkableObject> }) => {
  useImperativeHandle(ref, () => ({ canHandleDeepLink: link => link.open === true, executeDeepLink: onLink }));
  return null;
};

const styles = StyleSheet.create({
  drawer: { position: 'absolute', top: '100%', right: 0, left: 0, marginTop: -kRewardDrawerButtonHeight },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: `${NeutralColors.black}99` },
  /** What is closed lies hidden behind the player's name. */
  clip: { flex: 1, overflow: 'hidden' },
  content: { position: 'absolute', top: 0, right: 0, left: 0 },
});
