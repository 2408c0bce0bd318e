import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ConversationState } from '../models/ConversationState';
import type { ChatSession } from '../stores/ChatSession';
import { SafetyPrompts } from './SafetyPrompts';

const tablet = observable({ isPortrait: false });
const navigateToRoot = vi.fn();
const dismiss = vi.fn();
const show = vi.fn(() => ({ dismiss }) as never);
const conversationStore = observable({ hasShownCommunityGuidelinesDialog: true });

beforeEach(() => {
  vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(true);
  DependencyContainer.override(ScreenStoreTypes.Tablet, tablet)
    .override(ScreenStoreTypes.Dialog, { dismissAll: vi.fn(), show })
    .override(ServiceTypes.Navigation, { navigateToRoot })
    .override(DomainStoreTypes.Conversation, conversationStore);
});
afterEach(() => vi.restoreAllMocks());

const promptsOf = (hasSeenSafetyTooltip: boolean) => {
  const conversation = observable({ hasSeenSafetyTooltip });
  const session = { conversation, user: {}, chatState: ConversationState.Available };
  return new SafetyPrompts(session as unknown as ChatSession, false);
};
const begin = (hasSeenSafetyTooltip: boolean) => promptsOf(hasSeenSafetyTooltip).begin();

it('makes room for the board each time the player turns the tablet to landscape', () => {
  const end = begin(true);
  const counts = [true, false, true, false].map(isPortrait => {
    runInAction(() => (tablet.isPortrait = isPortrait));
    return navigateToRoot.mock.calls.length;
  });
  end();
  expect(counts).toEqual([0, 1, 1, 2]);
});

it('takes the guidelines away once the player has agreed on another device', async () => {
  runInAction(() => (conversationStore.hasShownCommunityGuidelinesDialog = false));
  const end = begin(true);
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(dismiss).not.toHaveBeenCalled();
  runInAction(() => (conversationStore.hasShownCommunityGuidelinesDialog = true));
  expect(dismiss).toHaveBeenCalled();
  end();
});

it('keeps the guidelines for the player’s return from a screen over the chat', async () => {
  vi.useFakeTimers();
  runInAction(() => (conversationStore.hasShownCommunityGuidelinesDialog = false));
  show.mockClear();
  const prompts = promptsOf(true);
  const end = prompts.begin();
  prompts.setInFront(false);
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(show).not.toHaveBeenCalled();
  prompts.setInFront(true);
  await vi.waitFor(() => expect(show).toHaveBeenCalledOnce());
  end();
});
