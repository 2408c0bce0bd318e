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
  GuildsScreenTabBadge,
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
const store = { badgeCount: 1, badging: news<number | string>(0) };
const guilds = { guildAppBadgeCount: 0, tabBadgeCount: news(4) };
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
    .override(ScreenStoreTypes.Guilds, guilds)
    .override(ScreenStoreTypes.InGameEvents, events)
    .override(ScreenStoreTypes.Inventory, inventory)
    .override(ScreenStoreTypes.RewardedLeaderboards, leaderboard)
    .override(ScreenStoreTypes.Social, social)
    .override(ScreenStoreTypes.Store, store);
  await badges.whenInitialized;
});

const heardOf = (badge: Element) => badge.textContent || (badge.querySelector('[role=img]')?.ariaLabel ?? '');

it.each<[string, ComponentType, () => unknown, string]>([
  ['has a dot for new events', InGameEventsScreenTabBadge, () => {}, '2 new'],
  ['has a number for players who wait, up to 99', GuildsScreenTabBadge, () => (guilds.guildAppBadgeCount = 150), '99'],
  ['has a dot for what is new in a club', GuildsScreenTabBadge, () => (guilds.guildAppBadgeCount = 0), '4 new'],
  ['has a dot for new friends', SocialScreenTabBadge, () => (social.badgeCount = news(150)), '150 new'],
  ['has a dot for what is new in the store', StoreScreenTabBadge, () => (store.badging = news(3)), '3 new'],
  ['says in a word what the store gives away', StoreScreenTabBadge, () => (store.badging = news('FREE')), 'FREE'],
  ['has a dot where it may not say the word', StoreScreenTabBadge, () => switchedOff.push('StoreText'), '2 new'],
  ['leaves nothing for a zero', InventoryScreenTabBadge, () => (inventory.badgeCount = news(0)), ''],
  ['has a dot for results', LeaderboardScreenTabBadge, () => (leaderboard.tabBadgeCount = news(1)), 'One new'],
  ['knows of no results without leaderboards', LeaderboardScreenTabBadge, () => (leaderboards.isEnabled = false), ''],
  ['can be switched off', SocialScreenTabBadge, () => switchedOff.push('Social', 'Store'), ''],
  ['goes on saying what it may not count', StoreScreenTabBadge, () => switchedOff.push('Store'), 'FREE'],
])('a tab %s', (_title, Badge, prepare, expected) => {
  prepare();
  const { container } = render(<Badge />);
  expect(heardOf(container)).toBe(expected);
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
  expect(heardOf(container)).toBe('2 new');

  await act(async () => announce(true));
  expect(container.textContent).toBe('Look!');
  unmount();
  await ends[1]!(true);
  expect(ends).toHaveLength(2);
  expect(acknowledge).toHaveBeenCalledOnce();
});
