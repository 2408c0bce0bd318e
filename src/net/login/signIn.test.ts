import { inspect } from 'node:util';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { VantrelIdentityLoginType } from '../identity/VantrelIdentityLogin';
import { isVessikError, VessikError } from '../identity/VessikError';
import { AuthenticationMethod as By } from './AuthenticationMethod';
import { LoginState } from './LoginState';
import {
  disturb,
  lastCode,
  launch,
  phone,
  signInAs,
  requests,
  requestCode,
  signInWithCode,
  signInWithPassword,
  type Stores,
} from '../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());
afterEach(() => vi.restoreAllMocks());

const kSession = 'POST hubix/sessions/create';
const isRefusal = (refusal: VessikError) => (error: unknown) => isVessikError(error, refusal);

describe('signing in', () => {
  const { LoggedIn, LoggedInAndFBConnected } = LoginState;

  it.each<[string, string, (stores: Stores) => Promise<void>, LoginState]>([
    ['the social network', 'Maya', stores => signInAs(stores, 'Maya', By.Facebook), LoggedInAndFBConnected],
    [
      'the social network as a new player',
      'Hana',
      stores => signInAs(stores, 'Hana', By.Facebook),
      LoggedInAndFBConnected,
    ],
    ['the platform', 'Leo', stores => signInAs(stores, 'Leo', By.Apple), LoggedIn],
    ['the platform as a new player', 'Rosa', stores => signInAs(stores, 'Rosa', By.Apple), LoggedIn],
    ['a code', 'Greta', stores => signInWithCode(stores, 'greta@lorimo.test'), LoggedIn],
    ['a code as a player of other games', 'Noor', stores => signInWithCode(stores, 'noor@lorimo.test'), LoggedIn],
    ['a password', 'Maya', stores => signInWithPassword(stores, 'maya@lorimo.test'), LoggedIn],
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

  it.each([
    ['Maya', By.Facebook, { fbid: '5101' }],
    ['Leo', By.Apple, { email: 'leo@lorimo.test' }],
  ])('first has the server move an old account over: %s', async (name, method, who) => {
    await signInAs(await launch(), name, method);
    const [first] = requests().filter(({ title }) => /pre_auth_migration|vessik/.test(title));
    expect(first).toMatchObject({ title: 'POST hubix/users/pre_auth_migration', body: who });
  });

  it('uses what another of the maker’s games left on the phone', async () => {
    await signInWithPassword(await launch(), 'maya@lorimo.test');
    await phone.reinstall();
    const { loginStore } = await launch();
    expect(loginStore.loginState).toBe(LoginState.LoggedOut);
    disturb({ route: kSession, status: 503 });
    await loginStore.attemptAuthenticationMethod(By.Sso);
    expect(loginStore.loginState).toBe(LoginState.LoggedOut);

    await signInWithPassword(await launch(), 'maya@lorimo.test');
    await phone.reinstall();
    const again = await launch();
    await again.loginStore.attemptAuthenticationMethod(By.Sso);
    expect(again.loginStore).toMatchObject({ loginState: LoginState.LoggedIn, currentUserPlid: 9101 });
  });

  it('makes an account for a new address once a challenge is solved', async () => {
    const { identityStore, loginStore, userStore } = await launch();
    const login = { id: 'kim.lee@lorimo.test', type: VantrelIdentityLoginType.EmailUnverified };
    await expect(identityStore.createAccount({ login })).rejects.toSatisfy(isRefusal(VessikError.SecurityChallenge));
    const challenge = (await (await fetch(`${phone.server.url}vessik/challenge`)).json()) as { id: string };
    const answer = { secret: `${challenge.id}:3,2,1,0`, type: VantrelIdentityLoginType.CAPTCHA };
    await identityStore.createAccount({ login, security_challenge_login: answer });
    await loginStore.attemptAuthenticationMethod(By.Email);
    await userStore.whenLoggedInUser;
    expect(userStore.loggedInUser?.name).toBe('Kim');
    expect(identityStore.vessikUserData.user_account?.email).toEqual({ id: login.id, verified: false });
  });

  it('takes a code for ten minutes, and no address gets codes without end', async () => {
    const stores = await launch();
    const id = 'greta@lorimo.test';
    const late = { id, secret: await requestCode(stores, id), type: VantrelIdentityLoginType.EmailAuthcode };
    phone.server.world.clockOffset = 10 * kMinuteInMillis;
    await expect(stores.identityStore.recoverAccount(late)).rejects.toSatisfy(isRefusal(VessikError.CodeInvalid));
    for (let codes = 0; codes < 5; codes += 1) await requestCode(stores, id);
    await expect(requestCode(stores, id)).rejects.toSatisfy(isRefusal(VessikError.ExceededRateLimit));
    const nowhere = requestCode(stores, 'kim@nowhere.test');
    await expect(nowhere).rejects.toSatisfy(isRefusal(VessikError.UserAccountUndeliverableEmailAddress));
  });

  it.each([
    ['ios', true],
    ['android', false],
  ])('offers the platform’s own sign-in on %s: %s', async (platform, isOffered) => {
    const { app, loginStore } = await launch(native => Object.assign(native.RNBuildConfig!, { platform }));
    await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
    await loginStore.checkAndReRenderIfSiwaAuthIsEnabled();
    expect(loginStore.shouldShowSiwaAuth).toBe(isOffered);
  });

  it('refuses a wrong code and a wrong password, then takes the right ones', async () => {
    const stores = await launch();
    const id = 'greta@lorimo.test';
    await expect(signInWithPassword(stores, id, 'wrong')).rejects.toSatisfy(isRefusal(VessikError.PasswordInvalid));
    const secret = await requestCode(stores, id);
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
    await signInAs(stores, picks, method);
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
    await expect(signInAs(stores, picks, method)).rejects.toThrow();
    expect(stores.loginStore).toMatchObject({ loginState: LoginState.LoggedOut, authToken: null, facebookToken: null });
    await signInAs(stores, method === By.Apple ? 'Leo' : 'Maya', method);
    expect(stores.loginStore.isLoggedInToHubix).toBe(true);
  });

  it.each([
    ['banned', 'anton', 403],
    ['suspended', 'elif', 423],
    ['deleted', 'pierre', 410],
  ])('of a player whose account is %s fails with what the server says', async (_standing, handle, status) => {
    const stores = await launch();
    await expect(signInWithCode(stores, `${handle}@lorimo.test`)).rejects.toMatchObject({ response: { status } });
    expect(stores.loginStore.loginState).toBe(LoginState.LoggedOut);
  });

  it('with the social network that is refused lends its account to nobody else', async () => {
    disturb({ route: kSession, status: 423 });
    await expect(signInAs(await launch(), 'Maya', By.Facebook)).rejects.toThrow();
    // The dialog that explains it has no way out: the player closes the app.
    const stores = await launch();
    await signInWithPassword(stores, 'leo@lorimo.test');
    expect(requests().at(-1)?.headers).not.toHaveProperty('x-access-token');
    expect((await launch()).loginStore.loginState).toBe(LoginState.LoggedIn);
  });

  it('ignores a second one beside it', async () => {
    const stores = await launch();
    await Promise.all([signInAs(stores, 'Maya', By.Facebook), signInAs(stores, 'Maya', By.Facebook)]);
    expect(requests().filter(({ title }) => title === kSession)).toHaveLength(1);
  });
});

it('neither logs nor stores in the clear what only the player and the servers may know', async () => {
  const written: unknown[] = [];
  const write = (...line: unknown[]) => void written.push(line);
  for (const level of ['error', 'warn', 'info', 'debug', 'log'] as const)
    vi.spyOn(console, level).mockImplementation(write);
  const stores = await launch(native =>
    Object.assign(native.RNCrashReporter!, { report: write, leaveBreadcrumb: write }),
  );
  const { loginStore, identityStore } = stores;

  await expect(signInWithCode(stores, 'anton@lorimo.test')).rejects.toThrow();
  await expect(signInWithPassword(stores, 'maya@lorimo.test', 'guessed')).rejects.toThrow();
  await signInAs(stores, 'Maya', By.Facebook);
  const secrets = [
    loginStore.authToken,
    loginStore.facebookToken,
    identityStore.vessikUserData.install_credentials?.secret,
  ];
  await expect(identityStore.refreshToken('spent')).rejects.toThrow();
  const texts = [inspect(written, { depth: 9, maxArrayLength: null }), await phone.plainTexts()].join();
  expect(texts).toContain('User logged in');
  for (const secret of [...secrets, lastCode(), 'guessed', 'spent', '@lorimo.test'])
    expect(texts).not.toContain(secret);
});
