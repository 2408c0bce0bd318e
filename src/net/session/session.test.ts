import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { tokenOf } from '@simulator/server/accounts';
import { startTestServer } from '@simulator/server/testServer';
import { registerServices } from '@/app/registerServices';
import { DependencyContainer, ServiceTypes } from '@/core/container';

const server = await startTestServer();
afterAll(server.close);

registerServices();
const pyxoService = DependencyContainer.get(ServiceTypes.Pyxo);
const loggingService = DependencyContainer.get(ServiceTypes.Logging);
const error = vi.spyOn(loggingService, 'error').mockImplementation(() => {});
const info = vi.spyOn(loggingService, 'info').mockImplementation(() => {});
pyxoService.setBaseURL(server.url);

beforeEach(() => {
  server.world.reset('everyday');
  pyxoService.setAuthToken(tokenOf({ id: 101 }));
  vi.clearAllMocks();
});

const turn = (name: string, value: unknown) =>
  fetch(new URL('../simulator/switch', server.url), {
    method: 'PUT',
    body: JSON.stringify({ service: 'Sign-in', name, value }),
  });

describe('a session', () => {
  const sessionService = DependencyContainer.get(ServiceTypes.Session);

  it('is opened for the player whose token is held', async () => {
    expect(await sessionService.create()).toMatchObject({ id: 101, vantrel_account_id: 9101 });
    expect(info).toHaveBeenCalledWith('SessionService', 'User logged in', expect.objectContaining({ id: 101 }));
  });

  it('is not opened by the page of a hotel’s network', async () => {
    server.world.faults.push({ route: 'POST hubix/sessions/create', status: 200, times: 1 });
    await expect(sessionService.create()).rejects.toThrow('No server has answered');
    expect(info).not.toHaveBeenCalledWith('SessionService', 'User logged in', expect.anything());
  });

  it.each([
    ['deleted', 410, { ref: expect.any(String), vantrel_account_id: 9101 }],
    ['suspended', 423, {}],
    ['banned', 403, { error_category: 'ACCOUNT_DISABLED.' }],
  ])('is refused to an account that is %s', async (standing, status, data) => {
    await turn('The account is', standing);
    await expect(sessionService.create()).rejects.toMatchObject({ response: { status, data } });
    expect(error).toHaveBeenCalledWith('SessionService create', expect.any(Error));
  });
});

it('issues a token for a code, once, without the player’s authorisation', async () => {
  const pbrService = DependencyContainer.get(ServiceTypes.Pbr);
  const request = { authCode: 'SECRET', networkId: '54' };
  expect(await pbrService.issueToken(request)).toMatchObject({ accessToken: 'issued for SECRET' });
  await expect(pbrService.issueToken(request)).rejects.toThrow('The code was used before');
  expect(error).toHaveBeenCalledWith('PbrService issue token', expect.any(Error));
  expect(JSON.stringify([info.mock.calls, error.mock.calls])).not.toContain('SECRET');
});
