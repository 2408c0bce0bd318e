import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { disturb, launch, phone, requests, signInWithPassword } from '../../../../tools/test/player';
import { LoginState } from '@/net/login/LoginState';

const { refused } = vi.hoisted(() => ({ refused: vi.fn() }));
vi.mock('../dialogs/showLinkRefusal', () => ({ showLinkRefusal: refused }));

afterAll(phone.server.close);
afterEach(() => refused.mockClear());
beforeEach(() => phone.reset());

/** Greta has signed in with her password. Her account at the social network is known to the game from earlier. */
const greta = async () => {
  const ads = { hideAdsWithReason: vi.fn(), unhideAdsWithReason: vi.fn() };
  const stores = await launch(native => (native.RNAdsBridge = ads));
  await signInWithPassword(stores, 'greta@lorimo.test');
  const facebookUIStore = stores.app.get(ScreenStoreTypes.Facebook);
  const connect = (name: typeof phone.picks) => {
    phone.picks = name;
    return facebookUIStore.connectToFacebook('FBLoginSourceSettings');
  };
  return { ...stores, ads, facebookUIStore, connect };
};

it('connects the player to the social network and disconnects them', async () => {
  const { loginStore, facebookUIStore, identityStore, connect } = await greta();
  expect(await connect('cancel')).toBe(false);
  expect(await connect('Greta')).toBe(true);
  expect(loginStore.loginState).toBe(LoginState.LoggedInAndFBConnected);
  await identityStore.fetchInfo();
  facebookUIStore.disconnectFromFacebook();
  expect(loginStore.loginState).toBe(LoginState.LoggedIn);
  await identityStore.refreshToken();
  const refreshes = requests().filter(({ title }) => title.includes('token/refresh'));
  const tokens = refreshes.map(({ headers }) => headers['x-access-token']);
  expect(tokens.slice(-2)).toEqual([expect.stringContaining('5102'), undefined]);
});

it.each([
  ['Maya', expect.objectContaining({ reason: 'heldByAnother' })],
  ['Hana', { reason: 'otherConnected' }],
])('explains why it cannot be the account of %s', async (name, refusal) => {
  const { loginStore, connect } = await greta();
  expect(await connect(name)).toBe(false);
  await vi.waitFor(() => expect(refused).toHaveBeenCalledExactlyOnceWith(refusal));
  expect(loginStore).toMatchObject({ loginState: LoginState.LoggedIn, facebookToken: null });
});

it('connects nobody any more once the player has signed out', async () => {
  const { loginStore, connect } = await greta();
  disturb({ route: 'PUT vessik/v2/app/:app/account/attach', delay: 400 });
  const connecting = connect('Greta');
  await vi.waitFor(() => expect(phone.server.world.faults).toEqual([]), { interval: 1 });
  await loginStore.attemptLogout();
  expect(await connecting).toBe(false);
  expect(loginStore.facebookToken).toBeNull();
});

it('leaves the network when the player has signed out while its window was open', async () => {
  const { app, loginStore, connect } = await greta();
  const choice = Promise.withResolvers<string>();
  const connecting = connect(choice.promise);
  await loginStore.attemptLogout();
  choice.resolve('Greta');
  expect(await connecting).toBe(false);
  expect(await app.get(ServiceTypes.Facebook).currentToken()).toBeUndefined();
});

it('passes other failures on, with the ads back', async () => {
  const { ads, connect } = await greta();
  await expect(connect('fail')).rejects.toThrow('The social network does not answer');
  expect(ads.unhideAdsWithReason.mock.calls).toEqual(ads.hideAdsWithReason.mock.calls);
  expect(refused).not.toHaveBeenCalled();
});

it('leaves it to the native part where the identity service does not do it', async () => {
  const { app, connect, facebookUIStore } = await greta();
  app.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.UpdateVessikPreAuthExperiment, null);
  delete app.native.RNSocialBridge;
  expect(await connect('Greta')).toBe(false);
  const socialBridge = { invokeFacebookConnect: vi.fn(async () => true), disconnectFromFacebook: vi.fn() };
  app.native.RNSocialBridge = socialBridge;
  expect(await connect('Greta')).toBe(true);
  facebookUIStore.disconnectFromFacebook();
  expect(socialBridge.disconnectFromFacebook).toHaveBeenCalledOnce();
});
