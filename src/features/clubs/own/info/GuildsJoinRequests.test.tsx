// @vitest-environment jsdom
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { GuildsJoinRequests } from './GuildsJoinRequests';

it('says that nobody waits only once the server has said so, and lets the player ask again', async () => {
  const refresh = vi.fn(() => Promise.resolve());
  const guildRequests = observable({ areKnown: false, currentGuildRequestPlayerIds: [], refresh });
  DependencyContainer.override(DomainStoreTypes.Guilds, { guildRequests } as never);
  DependencyContainer.override(DomainStoreTypes.User, {} as never);
  DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true });
  DependencyContainer.override(ScreenStoreTypes.Guilds, { updateLastSeenJoinRequestTimestamp() {} } as never);
  await act(async () => render(<GuildsJoinRequests />));
  expect(screen.queryByRole('heading')).toBeNull();
  fireEvent.click(screen.getByRole('button'));
  await waitFor(() => expect(refresh).toHaveBeenCalledTimes(2));
  act(() => runInAction(() => void (guildRequests.areKnown = true)));
  expect(screen.getByRole('heading')).toBeTruthy();
});
