// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import type { ComponentType } from 'react';
import { Animated } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import type { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import type { NotificationBadgeKey } from './NotificationBadgeKey';
import { NotificationBadgeUIStore } from './NotificationBadgeUIStore';
import {
  InGameEventsScreenTabBadge,
  InventoryScreenTabBadge,
  LeaderboardScreenTabBadge,
  SocialScreenTabBadge,
  StoreScreenTabBadge,
} from './screenBadges';

const news = <Value,>(value: Value) => new ExplainedValue(value);
const lifeCycle = observable({ isColdLaunching: false });
const leaderboards = { isEnabled: true };
const switchedOff: NotificationBadgeKey[] = [];

const inventory = { badgeCount: news(0) };
const leaderboard = { tabBadgeCount: news(0) };
const social = { badgeCount: news(0) };
const store = { badging: news<number | string>(0) };
const acknowledge = vi.fn<() => void>();
const events = observable({
  badgeCount: news(2),
  badgeText: 'Look!',
  shouldAnimateBadge: false,
  acknowledgeBadgeAnimation: () => acknowledge(),
});

beforeEach(async () => {
  lifeCycle.isColdLaunching = false;
  events.shouldAnimateBadge = false;
  acknowledge.mockReset();
  leaderboards.isEnabled = true;
  switchedOff.length = 0;
  const badges = new NotificationBadgeUIStore({ getValue: () => switchedOff } as Partial<ConfigStore> as ConfigStore);
  DependencyContainer.override(
    DomainStoreTypes.AppLifeCycle,
    lifeCycle as Partial<AppLifeCycleStore> as AppLifeCycleStore,
  )
    .override(DomainStoreTypes.RewardedLeaderboards, leaderboards)
    .override(ScreenStoreTypes.NotificationBadge, badges)
    .override(ScreenStoreTypes.InGameEvents, events)
    .override(ScreenStoreTypes.Inventory, inventory)
    .override(ScreenStoreTypes.RewardedLeaderboards, leaderboard)
    .override(ScreenStoreTypes.Social, social)
    .override(ScreenStoreTypes.Store, store);
  await badges.whenInitialized;
});

it.each<[string, ComponentType, () => unknown, string]>([
  ['counts events', InGameEventsScreenTabBadge, () => {}, '2'],
  ['counts friends up to 99', SocialScreenTabBadge, () => (social.badgeCount = news(150)), '99'],
  ['counts what is new in the store', StoreScreenTabBadge, () => (store.badging = news(3)), '3'],
  ['says in a word what the store gives away', StoreScreenTabBadge, () => (store.badging = news('FREE')), 'FREE'],
  ['leaves nothing for a zero', InventoryScreenTabBadge, () => (inventory.badgeCount = news(0)), ''],
  ['counts the results of leaderboards', LeaderboardScreenTabBadge, () => (leaderboard.tabBadgeCount = news(1)), '1'],
  ['knows of no results without leaderboards', LeaderboardScreenTabBadge, () => (leaderboards.isEnabled = false), ''],
  ['can be switched off', SocialScreenTabBadge, () => switchedOff.push('Social', 'Store'), ''],
  ['goes on saying what it may not count', StoreScreenTabBadge, () => switchedOff.push('Store'), 'FREE'],
])('a tab %s', (_title, Badge, prepare, expected) => {
  prepare();
  const { container } = render(<Badge />);
  expect(container.textContent).toBe(expected);
});

/** Animations end at once in tests: here each that is to begin later waits until the test ends it. */
function holdAnimations() {
  const ends: ((finished: boolean) => Promise<void>)[] = [];
  const { timing: play } = Animated;
  const timing = vi.spyOn(Animated, 'timing').mockImplementation((value, config) => {
    if (!config.delay) return play(value, config);
    let end: ((result: { finished: boolean }) => void) | undefined;
    const start = (onEnd?: typeof end) => {
      end = onEnd;
      ends.push(finished => act(async () => end?.({ finished })));
    };
    return { start, stop: () => end?.({ finished: false }), reset() {} } as Animated.CompositeAnimation;
  });
  return { ends, timing };
}

it('says what is new once the app is there, then how much, as often as it is asked', async () => {
  const { ends, timing } = holdAnimations();
  const announce = (isAsked: boolean) => runInAction(() => (events.shouldAnimateBadge = isAsked));
  acknowledge.mockImplementation(() => announce(false));
  lifeCycle.isColdLaunching = true;
  announce(true);
  const { container, unmount } = render(<InGameEventsScreenTabBadge />);
  expect(container.textContent).toBe('');

  await act(async () => runInAction(() => (lifeCycle.isColdLaunching = false)));
  expect(container.textContent).toBe('Look!');
  expect(timing.mock.lastCall![1]).toMatchObject({ delay: 1000, duration: 2000, useNativeDriver: true });
  await ends[0]!(true);
  await vi.waitFor(() => expect(acknowledge).toHaveBeenCalledOnce());
  expect(container.textContent).toBe('2');

  await act(async () => announce(true));
  expect(container.textContent).toBe('Look!');
  unmount();
  await ends[1]!(true);
  expect(ends).toHaveLength(2);
  expect(acknowledge).toHaveBeenCalledOnce();
});
