import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { VantrelIdentityLoginType } from '../identity/VantrelIdentityLogin';
import { isVessikError, VessikError } from '../identity/VessikError';
import { AuthenticationMethod as By } from './AuthenticationMethod';
import { LoginState } from './LoginState';
import { disturb, launch, phone, pick, requests, sentCode, useCode, usePassword, type Stores } from './testPlayer';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kSession = 'POST hubix/sessions/create';
const isRefusal = (refusal: VessikError) => (error: unknown) => isVessikError(error, refusal);

describe('signing in', () => {
  const { LoggedIn, LoggedInAndFBConnected } = LoginState;

  it.each<[string, string, (stores: Stores) => Promise<void>, LoginState]>([
    ['the social network', 'Maya', stores => pick(stores, 'Maya', By.Facebook), LoggedInAndFBConnected],
    ['the social network as a new player', 'Hana', stores => pick(stores, 'Hana', By.Facebook), LoggedInAndFBConnected],
    ['the platform', 'Leo', stores => pick(stores, 'Leo', By.Apple), LoggedIn],
    ['the platform as a new player', 'Rosa', stores => pick(stores, 'Rosa', By.Apple), LoggedIn],
    ['a code', 'Greta', stores => useCode(stores, 'greta@lorimo.test'), LoggedIn],
    ['a code as a player of other games', 'Noor', stores => useCode(stores, 'noor@lorimo.test'), LoggedIn],
    ['a password', 'Maya', stores => usePassword(stores, 'maya@lorimo.test'), LoggedIn],
  ])('with %s lasts over a restart', async (_how, name, signIn, state) => {
    const stores = await launch();
    await signIn(stores);
    expect(stores.loginStore.loginState).toBe(state);
    await stores.userStore.whenLoggedInUser;
    expect(stores.userStore.loggedInUser?.name).toBe(name);

    const { loginStore, userStore } = await launch();
    expect(loginStore.loginState).toBe(state);
    await userStore.whenInitialized;
    expect(userStore.loggedInUser?.name).toBe(name);
  });

  it('uses what another of the maker’s games left on the phone', async () => {
    await usePassword(await launch(), 'maya@lorimo.test');
    await phone.reinstall();
    const { loginStore } = await launch();
    expect(loginStore.loginState).toBe(LoginState.LoggedOut);
    disturb({ route: kSession, status: 503 });
    await loginStore.attemptAuthenticationMethod(By.Sso);
    expect(loginStore.loginState).toBe(LoginState.LoggedOut);

    await usePassword(await launch(), 'maya@lorimo.test');
    await phone.reinstall();
    const again = await launch();
    await again.loginStore.attemptAuthenticationMethod(By.Sso);
    expect(again.loginStore).toMatchObject({ loginState: LoginState.LoggedIn, currentUserPlid: 9101 });
  });

  it('refuses a wrong code and a wrong password, then takes the right ones', async () => {
    const stores = await launch();
    const id = 'greta@lorimo.test';
    await expect(usePassword(stores, id, 'wrong')).rejects.toSatisfy(isRefusal(VessikError.PasswordInvalid));
    const secret = await sentCode(stores, id);
    const withCode = (code: string) =>
      stores.identityStore.recoverAccount({ id, secret: code, type: VantrelIdentityLoginType.EmailAuthcode });
    await expect(withCode('wrong')).rejects.toSatisfy(isRefusal(VessikError.CodeInvalid));
    await withCode(secret);
    await stores.loginStore.attemptAuthenticationMethod(By.Email);
    expect(stores.loginStore.isLoggedInToHubix).toBe(true);
  });
});

describe('an attempt', () => {
  it.each([
    ['cancel', By.Facebook],
    ['cancel', By.Apple],
    ['nobody', By.Sso],
  ])('that the player gives up (%s, %s) ends quietly', async (picks, method) => {
    const stores = await launch();
    await pick(stores, picks, method);
    expect(stores.loginStore.loginState).toBe(LoginState.LoggedOut);
    expect(requests()).toEqual([]);
  });

  it.each([
    ['the social network fails', By.Facebook, 'fail', undefined],
    ['the platform fails', By.Apple, 'fail', undefined],
    ['the game server is down', By.Facebook, 'Maya', 503],
    ['the connection is cut', By.Apple, 'Leo', 0],
  ])('that fails because %s leaves nothing behind and may be repeated at once', async (_why, method, picks, status) => {
    const stores = await launch();
    if (status !== undefined) disturb({ route: kSession, status });
    await expect(pick(stores, picks, method)).rejects.toThrow();
    expect(stores.loginStore).toMatchObject({ loginState: LoginState.LoggedOut, authToken: null, facebookToken: null });
    await pick(stores, method === By.Apple ? 'Leo' : 'Maya', method);
    expect(stores.loginStore.isLoggedInToHubix).toBe(true);
  });

  it.each([
    ['banned', 'anton', 403],
    ['suspended', 'elif', 423],
    ['deleted', 'pierre', 410],
  ])('of a player whose account is %s fails with what the server says', async (_standing, handle, status) => {
    const stores = await launch();
    await expect(useCode(stores, `${handle}@lorimo.test`)).rejects.toMatchObject({ response: { status } });
    expect(stores.loginStore.loginState).toBe(LoginState.LoggedOut);
  });

  it('ignores a second one beside it', async () => {
    const stores = await launch();
    await Promise.all([pick(stores, 'Maya', By.Facebook), pick(stores, 'Maya', By.Facebook)]);
    expect(requests().filter(({ title }) => title === kSession)).toHaveLength(1);
  });
});
