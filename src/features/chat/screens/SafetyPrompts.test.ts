import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ConversationState } from '../models/ConversationState';
import type { ChatSession } from '../stores/ChatSession';
import { SafetyPrompts } from './SafetyPrompts';

const tablet = observable({ isPortrait: false });
const navigateToRoot = vi.fn();

beforeEach(() => {
  vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(true);
  DependencyContainer.override(ScreenStoreTypes.Tablet, tablet)
    .override(ScreenStoreTypes.Dialog, { dismissAll: vi.fn() })
    .override(ServiceTypes.Navigation, { navigateToRoot })
    .override(DomainStoreTypes.Conversation, { hasShownCommunityGuidelinesDialog: true });
});
afterEach(() => vi.restoreAllMocks());

it('makes room for the board each time the player turns the tablet to landscape', () => {
  const conversation = observable({ hasSeenSafetyTooltip: true });
  const session = { conversation, user: {}, chatState: ConversationState.Available };
  const end = new SafetyPrompts(session as unknown as ChatSession, false).begin();
  const counts = [true, false, true, false].map(isPortrait => {
    runInAction(() => (tablet.isPortrait = isPortrait));
    return navigateToRoot.mock.calls.length;
  });
  end();
  expect(counts).toEqual([0, 1, 1, 2]);
});
