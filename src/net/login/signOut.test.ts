import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loadLaterFeatures } from '@/app/registerFeatures';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { playerById } from '@simulator/server/players';
import { AuthenticationMethod as By } from './AuthenticationMethod';
import { LoginState } from './LoginState';
import {
  disturb,
  kTracesOfMaya,
  launch,
  phone,
  quiet,
  signInAs,
  requests,
  signInWithCode,
  signInWithPassword,
} from '../../../tools/test/player';

// For the test of everything: compiled here, where nothing runs out of time.
await loadLaterFeatures();
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kSignedOut = { loginState: LoginState.LoggedOut, authToken: null, facebookToken: null, currentUserId: null };

describe('a sign-out', () => {
  it('ends signed out whatever fails on the way, and the next sign-in waits for it', async () => {
    const stores = await launch();
    const { native } = stores.app;
    await signInAs(stores, 'Maya', By.Facebook);
    const fail = () => Promise.reject(new Error('broken'));
    Object.assign(native.RNAppBridge!, { logout: fail });
    Object.assign(native.RNVessikSsoBridge!, { deleteSsoToken: fail });
    Object.assign(native.RNFacebookLogin!, { logOut: fail });
    const signOut = stores.loginStore.attemptLogout();
    const signIn = signInWithPassword(stores, 'greta@lorimo.test');
    await signOut;
    expect(stores.loginStore).toMatchObject(kSignedOut);
    await signIn;
    expect(stores.loginStore).toMatchObject({ loginState: LoginState.LoggedIn, currentUserId: 102 });
  });

  it('takes nothing of the next sign-in along, which lasts over a restart', async () => {
    const stores = await launch();
    await signInWithPassword(stores, 'greta@lorimo.test');
    void stores.loginStore.attemptLogout();
    await signInAs(stores, 'Maya', By.Facebook);
    const { loginStore } = await launch();
    expect(loginStore).toMatchObject({ loginState: LoginState.LoggedInAndFBConnected, currentUserId: 101 });
  });

  it('sends what was counted of the player first, and hears nothing for them meanwhile', async () => {
    const stores = await launch();
    await signInWithPassword(stores, 'maya@lorimo.test');
    await stores.userStore.whenLoggedInUser;
    await quiet();
    disturb({ route: 'POST track/logMulti', delay: 500 });
    disturb({ route: 'GET networkaccount/blocked_list', delay: 200 });
    const lateAnswer = stores.app.get(ServiceTypes.NetworkAccount).fetchBlockedUsers();
    const signOut = stores.loginStore.attemptLogout();
    expect(await lateAnswer).toBeUndefined();
    expect(stores.loginStore.loginState).toBe(LoginState.AttemptingLogOut);
    await signOut;
    const last = requests().findLast(({ title }) => title === 'POST track/logMulti');
    expect(last?.body).toMatchObject({ plid: 9101 });
  });

  it('leaves the player known to the device in an edition that is being retired', async () => {
    const stores = await launch();
    const { app, loginStore, identityStore } = stores;
    await signInWithPassword(stores, 'maya@lorimo.test');
    const { authToken } = loginStore;
    Object.defineProperty(app.get(DomainStoreTypes.Lrm2Sunset), 'isLorimo2Sunsetting', { value: true });
    disturb({ route: 'GET networkaccount/blocked_list', delay: 500 });
    const lateAnswer = app.get(ServiceTypes.NetworkAccount).fetchBlockedUsers();
    await loginStore.attemptLogout();
    expect(await lateAnswer).toBeUndefined();
    expect(loginStore).toMatchObject({ loginState: LoginState.LoggedOut, currentUserId: null, authToken });
    expect(identityStore.vessikUserData.user_account?.name).toBe('Maya');
  });

  it('wins over a sign-in that still waits for the player', async () => {
    const stores = await launch();
    const { promise: picked, resolve: choose } = Promise.withResolvers<string>();
    phone.picks = picked;
    const signIn = stores.loginStore.attemptAuthenticationMethod(By.Facebook);
    await vi.waitFor(() => expect(stores.loginStore.isAttemptingLogin).toBe(true));
    await stores.loginStore.attemptLogout();
    choose('Maya');
    await signIn;
    expect(stores.loginStore).toMatchObject(kSignedOut);
    // Neither the servers nor the social network's own client take the player for signed in.
    expect(requests().map(({ title }) => title)).not.toContain('POST hubix/sessions/create');
    const facebookService = stores.app.get(ServiceTypes.Facebook);
    await vi.waitFor(async () => expect(await facebookService.currentToken()).toBeUndefined());
    expect((await launch()).loginStore).toMatchObject(kSignedOut);
  });

  it('wins over a sign-in that still waits for the server', async () => {
    const stores = await launch();
    disturb({ route: 'POST hubix/sessions/create', delay: 50 });
    const signIn = signInAs(stores, 'Maya', By.Facebook);
    await vi.waitFor(() => expect(stores.loginStore.authToken).toBeTruthy());
    await stores.loginStore.attemptLogout();
    await signIn;
    expect(stores.loginStore).toMatchObject(kSignedOut);
  });
});

describe('the next player on the phone', () => {
  it('finds nothing of the last one: on the device, in memory or in what is sent', async () => {
    phone.features = 'all';
    const stores = await launch();
    await signInAs(stores, 'Maya', By.Facebook);
    await stores.userStore.whenLoggedInUser;
    expect(await phone.everythingStored()).toMatch(kTracesOfMaya);
    await quiet();
    await stores.loginStore.attemptLogout();
    expect(stores.userStore.loggedInUser).toBeNull();
    expect(await phone.everythingStored()).not.toMatch(/maya/i);
    await quiet();

    const before = requests().length;
    // She has never met Maya.
    await signInWithCode(stores, 'noor@lorimo.test');
    await stores.userStore.whenLoggedInUser;
    await quiet();
    expect(stores.userStore.loggedInUser?.name).toBe('Noor');
    // Answers may name her: she is a member of a club that is proposed to everybody.
    const withoutAnswer = (key: string, value: unknown) => (key === 'answer' ? undefined : value);
    const sent = requests()
      .slice(before)
      .map(request => JSON.stringify(request, withoutAnswer));
    expect(sent.filter(request => kTracesOfMaya.test(request))).toEqual([]);
    expect(
      JSON.stringify([stores.identityStore.vessikUserData, stores.userStore.currentUser, stores.userStore.getUsers()]),
    ).not.toMatch(kTracesOfMaya);
    expect(await phone.everythingStored()).not.toMatch(kTracesOfMaya);
  });

  it('does not inherit an account id', async () => {
    const stores = await launch();
    Object.assign(playerById(102)!, { plid: 0 });
    await signInWithPassword(stores, 'maya@lorimo.test');
    await stores.loginStore.attemptLogout();
    expect(stores.loginStore.currentUserPlid).toBe(9101);
    await signInWithPassword(stores, 'greta@lorimo.test');
    expect(stores.loginStore).toMatchObject({ currentUserId: 102, currentUserPlid: undefined });
  });
});

describe('at launch', () => {
  const sessionIs = (change: (session: object) => object) => (native: Record<string, object>) => {
    const { savedSession } = native.RNAuthBridge as { savedSession: object };
    Object.defineProperty(native.RNAuthBridge, 'savedSession', { value: change(savedSession) });
  };

  it('the native part can sign the player out', async () => {
    await signInWithPassword(await launch(), 'maya@lorimo.test');
    const logout = vi.fn();
    const { loginStore, userStore } = await launch(native => {
      sessionIs(session => ({ ...session, isLogoutForced: true }))(native);
      Object.assign(native.RNAppBridge!, { logout });
    });
    await vi.waitFor(() => expect(loginStore).toMatchObject(kSignedOut));
    await loginStore.attemptLogout(false);
    expect(userStore.currentUser.name).toBe('');
    expect(logout).not.toHaveBeenCalled();
  });

  it('the native part can have signed in another player', async () => {
    const stores = await launch();
    await signInWithPassword(stores, 'greta@lorimo.test');
    const greta = stores.loginStore.authToken;
    await stores.loginStore.attemptLogout();
    await signInWithPassword(stores, 'maya@lorimo.test');
    await stores.userStore.whenLoggedInUser;
    const { loginStore, userStore, identityStore } = await launch(
      sessionIs(() => ({ userId: 102, authToken: greta, playerId: 9102 })),
    );
    expect(loginStore).toMatchObject({ currentUserId: 102, currentUserPlid: 9102, authToken: greta });
    await userStore.whenLoggedInUser;
    expect(userStore.loggedInUser?.name).toBe('Greta');
    // Without that she could not change her address.
    await vi.waitFor(() => expect(identityStore.vessikUserData.game_account?.player_id).toBe('9102'));
    expect(identityStore.vessikUserData.install_credentials).toBeDefined();
  });

  it('the app relies on what it kept itself where the native part says nothing', async () => {
    await signInWithPassword(await launch(), 'maya@lorimo.test');
    const { loginStore } = await launch(native => delete native.RNAuthBridge);
    expect(loginStore).toMatchObject({ loginState: LoginState.LoggedIn, currentUserId: 101 });
  });

  it('a native part that does not answer keeps no store from starting, and may answer later', async () => {
    vi.useFakeTimers();
    const { promise, resolve } = Promise.withResolvers<boolean>();
    const isSilent = () => new Promise(() => {});
    const app = await phone.launch(native => {
      Object.assign(native.RNAuthBridge!, { isVessikEnabled: () => promise, isAuthDebugEnabled: isSilent });
      Object.assign(native.RNFacebookLogin!, { getCurrentUser: isSilent });
      native.RNConnectivity = { isOnline: isSilent };
    });
    await vi.advanceTimersByTimeAsync(5000);
    const { DependencyContainer } = await import('@/core/container/DependencyContainer');
    const waiting = DependencyContainer.instances.filter(
      each => (each as { initialized?: boolean }).initialized === false,
    );
    expect(waiting).toEqual([]);
    await app.get(DomainStoreTypes.Login).loginStateLoaded;
    resolve(true);
    vi.useRealTimers();
    await app.get(DomainStoreTypes.Login).whenVessikEnabled;
  });

  it('a social network that fails keeps nobody from signing in', async () => {
    const getCurrentUser = () => Promise.reject(new Error('down'));
    const stores = await launch(native => Object.assign(native.RNFacebookLogin!, { getCurrentUser }));
    await signInWithPassword(stores, 'maya@lorimo.test');
    expect(stores.loginStore.isLoggedInToHubix).toBe(true);
  });
});
