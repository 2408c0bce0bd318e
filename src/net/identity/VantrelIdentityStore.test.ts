import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { disturb, lastCode, launch, phone, requests, signInWithPassword } from '../../../tools/test/player';
import { VantrelIdentityLoginType as Type } from './VantrelIdentityLogin';
import { VessikAccountStatus } from './VessikAccountStatus';
import { isVessikError, VessikError } from './VessikError';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kRefresh = 'POST vessik/v2/app/:app/token/refresh/v2';
const isRefusal = (refusal: VessikError) => (error: unknown) => isVessikError(error, refusal);
const refreshes = () => requests().filter(({ title }) => title.endsWith('token/refresh/v2'));

const signedIn = async () => {
  const stores = await launch();
  await signInWithPassword(stores, 'maya@lorimo.test');
  return stores;
};

describe('looking an address up', () => {
  it.each([
    ['maya@lorimo.test', VessikAccountStatus.GameAccountExists, true],
    ['greta@lorimo.test', VessikAccountStatus.GameAccountExists, true],
    ['suki@lorimo.test', VessikAccountStatus.GameAccountExists, false],
    ['noor@lorimo.test', VessikAccountStatus.UserAccountExists, false],
    ['new@lorimo.test', VessikAccountStatus.NotFound, false],
  ])('%s answers %s', async (id, status, hasPassword) => {
    const { identityStore } = await launch();
    expect(await identityStore.canRecoverAccount({ id, type: Type.EmailUnverified })).toBe(status);
    expect(identityStore.hasPassword).toBe(hasPassword);
  });
});

describe('the identity token', () => {
  it('is renewed once for all who ask at the same time, and never twice at once', async () => {
    const { identityStore } = await signedIn();
    const [one, other] = await Promise.all([
      identityStore.refreshToken(),
      identityStore.refreshToken(),
      identityStore.fetchInfo(),
    ]);
    expect(one).toBe(other);
    const [first, second, ...more] = refreshes();
    expect(more).toEqual([]);
    expect(first?.body).not.toMatchObject({ token: one?.vessik_token?.token });
    expect(second?.body).toMatchObject({ token: one?.vessik_token?.token });
  });

  it('is renewed with the account at most once a minute, unless that failed', async () => {
    const stores = await signedIn();
    const { identityStore } = stores;
    disturb({ route: kRefresh, status: 429 });
    await identityStore.fetchInfo();
    await Promise.all([identityStore.fetchInfo(), identityStore.fetchInfo()]);
    await identityStore.fetchInfo();
    expect(refreshes()).toHaveLength(2);
    await stores.loginStore.attemptLogout();
    await signInWithPassword(stores, 'greta@lorimo.test');
    await identityStore.fetchInfo();
    expect(refreshes()).toHaveLength(3);
  });

  it('stays away when it comes after a sign-out, and when a newer one is here', async () => {
    const { identityStore } = await signedIn();
    const { vessikUserData } = identityStore;
    const token = vessikUserData.encodedVessikToken;
    vessikUserData.update({ vessik_token: { token: 'old', issued_at: '1000' } });
    expect(vessikUserData.encodedVessikToken).toBe(token);

    disturb({ route: kRefresh, delay: 50 });
    const late = identityStore.refreshToken();
    const unsent = identityStore.fetchInfo();
    await vi.waitFor(() => expect(phone.server.world.faults).toEqual([]), { interval: 1 });
    await identityStore.handleLogout();
    await Promise.all([late, unsent]);
    expect(identityStore.vessikUserData.encodedVessikToken).toBeUndefined();
    expect(refreshes()).toHaveLength(1);
  });

  it('tells the player only when there is something to do', async () => {
    const { identityStore } = await signedIn();
    disturb({ route: kRefresh, status: 429 });
    expect(await identityStore.refreshToken()).toBeUndefined();
    await expect(identityStore.refreshToken('of another player')).rejects.toSatisfy(
      isRefusal(VessikError.InvalidAccountCredentials),
    );
  });
});

describe('the player’s address', () => {
  it('changes once the code sent to the new one comes back', async () => {
    const stores = await signedIn();
    const { identityStore } = stores;
    const address = 'maya.berg@lorimo.test';
    await expect(identityStore.updateEmail('greta@lorimo.test')).rejects.toSatisfy(
      isRefusal(VessikError.UserExistsAlready),
    );
    await identityStore.updateEmail(address);
    expect(identityStore.vessikUserData.user_account?.email).toEqual({ id: 'maya@lorimo.test', verified: true });
    await expect(identityStore.confirmEmailUpdate(address, '0')).rejects.toSatisfy(isRefusal(VessikError.CodeInvalid));
    await identityStore.confirmEmailUpdate(address, lastCode());
    expect(identityStore.vessikUserData.user_account?.email).toEqual({ id: address, verified: true });
  });

  it('cannot change without credentials of this installation, nor on a test server', async () => {
    const { identityStore, app } = await launch(native =>
      Object.assign(native.RNBuildConfig!, { hubixServer: 'staging' }),
    );
    await expect(identityStore.updateEmail('new@lorimo.test')).rejects.toThrow('install_credentials not found');
    const login = { id: 'new@lorimo.test', type: Type.EmailUnverified };
    const identityService = app.get(ServiceTypes.VantrelIdentity);
    expect(await identityService.updateEmail({ install_credentials: { id: 'install-101' }, login })).toBeUndefined();
    expect(requests()).toEqual([]);
  });
});

it('opens no session for an identity that is not known', async () => {
  const { identityStore } = await launch();
  await expect(identityStore.createHubixSessionAndLoginToNative()).rejects.toThrow('vessikUserData is not populated');
  expect(requests()).toEqual([]);
});
