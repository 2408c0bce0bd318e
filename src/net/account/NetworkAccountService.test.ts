import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { tokenOf } from '@simulator/server/accounts';
import { startTestServer } from '@simulator/server/testServer';
import { registerServices } from '@/app/registerServices';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';

const server = await startTestServer();
afterAll(server.close);

registerServices();
const error = vi.spyOn(DependencyContainer.get(ServiceTypes.Logging), 'error').mockImplementation(() => {});
vi.spyOn(console, 'info').mockImplementation(() => {});
DependencyContainer.get(ServiceTypes.Pyxo).setBaseURL(server.url);
const accountService = DependencyContainer.get(ServiceTypes.NetworkAccount);

beforeEach(() => {
  server.world.reset('everyday');
  DependencyContainer.get(ServiceTypes.Pyxo).setAuthToken(tokenOf({ id: 101 }));
});

it('fetches the fields asked for, unless that was done just now', async () => {
  const request = { fields: ['username', 'hubixId'], plids: [9102, 9103] };
  expect(await accountService.fetchProfiles(request, 60)).toEqual({
    profiles: { 9102: { username: 'Greta', hubixId: 102 }, 9103: { username: 'Leo', hubixId: 103 } },
  });
  expect(await accountService.fetchProfiles(request, 60)).toBeUndefined();
});

it('saves a profile, and hands back what the server minds without logging it', async () => {
  expect(await accountService.updateProfile({ profile: { lastName: 'Berg' } })).toMatchObject({
    profile: { first_name: 'Maya', last_name: 'Berg' },
  });
  await expect(accountService.updateProfile({ profile: { username: 'Greta' } })).rejects.toMatchObject({
    response: { status: 412, data: { username: 'has already been taken' } },
  });
  await new Promise(resolve => setTimeout(resolve, 5));
  expect(error).not.toHaveBeenCalled();
});

it('blocks a player, whom the listeners of the blocked list then learn of', async () => {
  const listener = vi.fn();
  DependencyContainer.get(ServiceTypes.EventEmitter).addListener(PyxoEvent.GetNetworkAccountBlockedList, listener);
  await accountService.blockUser({ hubix_users: [{ hubix_id: 103 }] });
  expect(await accountService.fetchBlockedUsers()).toEqual({ blocked_users: [2003, 103] });
  expect(listener).toHaveBeenCalledExactlyOnceWith({ blocked_users: [2003, 103] });
});
