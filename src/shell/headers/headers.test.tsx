// @vitest-environment jsdom
import { NavigationContext } from '@react-navigation/native';
import type { StackHeaderProps } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import type { TabletUIStore } from '../tablet/TabletUIStore';
import { kHeldRoomStore, type HeldRoomStore } from '@/ui/layout/HeldRoomStore';
import type { ProfileFrames } from '@/ui/pictures/getProfileFrameUrl';
import { DooberEventScreenOptions } from './eventScreenOptions';
import { ConversationNavigationOptions } from './gameScreenOptions';
import type { HeaderOptions } from './HeaderOptions';
import { ProfileFramesScreenOptions } from './inventoryScreenOptions';
import { PhoneSecondaryHeader } from './PhoneSecondaryHeader';

const header = (options: HeaderOptions, params?: object) => options({ route: { params } });
const silent = { emit() {} } as Partial<EventEmitterService> as EventEmitterService;
DependencyContainer.override(ServiceTypes.EventEmitter, silent);
afterEach(() => void vi.restoreAllMocks());

it('explains the newer profile frames by a button that calls their screen, once it is there', () => {
  const frames = { isProfileFramesV2: false };
  DependencyContainer.override(ScreenStoreTypes.ProfileFrames, frames as object as ProfileFrames);
  expect(header(ProfileFramesScreenOptions).headerRight).toBeUndefined();
  frames.isProfileFramesV2 = true;
  const press = (params?: object) => {
    const { headerRight } = header(ProfileFramesScreenOptions, params);
    const { unmount } = render(headerRight!({ canGoBack: true }));
    fireEvent.click(screen.getByRole('button'));
    unmount();
  };
  const infoButtonClicked = vi.fn();
  press();
  press({ infoButtonClicked });
  expect(infoButtonClicked).toHaveBeenCalledOnce();
});

it('keeps a header clear of the system’s bar unless a banner does', () => {
  vi.spyOn(ScreenSize, 'topBarHeight').mockReturnValue(24);
  const usesTabletUI = vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(false);
  const ads = { bannerAdHeight: 0 };
  DependencyContainer.override(ScreenStoreTypes.Ads, ads);
  DependencyContainer.override(kHeldRoomStore, {
    heldHeight: () => 0,
    note() {},
  } as Partial<HeldRoomStore> as HeldRoomStore);
  DependencyContainer.override(ScreenStoreTypes.Tablet, { isPortrait: false } as TabletUIStore);
  const padding = (...params: readonly object[]) => {
    const routes = params.map(each => ({ params: each }));
    const navigation = {
      addListener: () => () => {},
      canGoBack: () => false,
      getState: () => ({ routes }),
      isFocused: () => true,
    };
    const { container, unmount } = render(
      <NavigationContext value={navigation as never}>
        <PhoneSecondaryHeader {...({ navigation, options: {} } as object as StackHeaderProps)} />
      </NavigationContext>,
    );
    const { paddingTop } = getComputedStyle(container.lastElementChild!.firstElementChild!);
    unmount();
    return paddingTop;
  };
  expect(padding({})).toBe('24px');
  ads.bannerAdHeight = 50;
  expect([padding({}), padding({ hideAdBanner: true }, {})]).toEqual(['0px', '24px']);
  usesTabletUI.mockReturnValue(true);
  expect(padding({})).toBe('24px');
});

it('takes an event’s colour, or the edition’s', () => {
  const events: { currentChallenge: object } = {
    currentChallenge: { challengeModel: {}, webViewNavBarColor: '#123456' },
  };
  DependencyContainer.override(DomainStoreTypes.DooberEventsChallenge, events as never);
  expect(header(DooberEventScreenOptions).headerStyle).toMatchObject({ backgroundColor: '#123456', height: 58 });
  events.currentChallenge = { challengeModel: {} };
  expect(header(DooberEventScreenOptions).headerStyle).not.toHaveProperty('backgroundColor');
});

it('leaves a tablet’s chat to draw its header itself', () => {
  const usesTabletUI = vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(false);
  expect(header(ConversationNavigationOptions).headerShown).toBe(true);
  usesTabletUI.mockReturnValue(true);
  expect(header(ConversationNavigationOptions).headerShown).toBe(false);
});
