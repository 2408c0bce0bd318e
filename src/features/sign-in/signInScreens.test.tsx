// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { identityAt, kPassword } from '@simulator/server/identities';
import { inWorld } from '@simulator/server/worlds';
import { disturb, lastCode, phone, quiet, requests } from '../../../tools/test/player';
import { showApp } from '../../../tools/test/showApp';
import { LoginAttempts } from './screens/login/LoginAttempts';
import type { AuthCodeParams } from './screens/routeParams';

// All tests share one phone object, so each must begin by resetting it.
beforeEach(() => phone.reset());

/** What lies below the top screen is still there. */
const press = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1)!);
/**
 * Sets the whole value in one change, which is how six digits can go into the box of the first
 * digit.
 */
const fill = async (label: string, value: string) =>
  fireEvent.change((await screen.findAllByLabelText(label)).at(-1)!, { target: { value } });

/**
 * Resolves once the newer design with its Apple button is on screen, so tests can press those
 * buttons at once. The returned `signIn` skips the buttons and calls the store directly.
 */
async function openApp() {
  const shown = await showApp(phone);
  await shown.arrivesAt('PreAuthLogin');
  // The native part has told how the screen should look.
  await screen.findByText('Continue with Apple');
  const loginStore = shown.app.get(DomainStoreTypes.Login);
  const signIn = async (name: string) => {
    // Must be set before the attempt starts, as it decides which player the Facebook sign-in
    // yields.
    phone.picks = name;
    await act(() => loginStore.attemptAuthenticationMethod(AuthenticationMethod.Facebook));
    await shown.arrivesAt('GameList');
  };
  return { ...shown, loginStore, signIn };
}

/**
 * Returns right after the press on Next, without waiting for the look-up, so a test can act while
 * that is still running.
 */
async function enterAddress(address: string): Promise<void> {
  await press('Continue with e-mail');
  await fill('E-mail address', address);
  await press('Next');
}

const kLookUp = 'PUT vessik/v2/app/:app/user_account/exists';

describe('by e-mail', () => {
  it('the code goes to the address that was looked up, whatever is typed meanwhile', async () => {
    await openApp();
    // Has to be in place before the address is sent. The 300 ms leave time to change the field
    // while the look-up is pending.
    disturb({ route: kLookUp, delay: 300 });
    await enterAddress('maya@lorimo.test');
    await fill('E-mail address', 'maya@lorimo.tes');
    await screen.findByText(/We’ve sent/);
    // The shortened address does not contain the full one, so this match proves that the first
    // address was kept. `exact: false` finds it inside a longer sentence.
    expect(screen.getByText('maya@lorimo.test', { exact: false })).toBeTruthy();
  });

  it('an address that no mail reaches asks for its password', async () => {
    const { arrivesAt } = await openApp();
    // Changes the stored address on the server side, so the account exists under the new one and
    // its password still works.
    inWorld(phone.server.world, () => (identityAt('maya@lorimo.test')!.email!.id = 'maya@nowhere.test'));
    await enterAddress('maya@nowhere.test');
    await arrivesAt('PreAuthEmailPassword');
    await fill('Password', kPassword);
    await press('Start playing');
    await arrivesAt('GameList');
  });

  it('a player of the maker’s other games begins here with a code', async () => {
    const { arrivesAt, loginStore } = await openApp();
    await enterAddress('noor@lorimo.test');
    await arrivesAt('PreAuthEmailAuthCode');
    // waitFor repeats `lastCode` until it stops throwing. Nothing is pressed afterwards: a
    // complete code is expected to submit itself.
    await fill('Digit 1 of 6', await waitFor(lastCode));
    await arrivesAt('GameList');
    expect(loginStore.isLoggedInToHubix).toBe(true);
  });

  it('nobody is told of a code that was not sent', async () => {
    await openApp();
    // The disturbance is not lifted later, so the second request can succeed only if the first has
    // used it up.
    disturb({ route: 'POST vessik/v3/app/:app/auth_code/request', status: 400 });
    await enterAddress('leo@lorimo.test');
    await press('OK');
    await screen.findByText(/We couldn’t send the code/);
    // queryByText returns null when nothing matches, where getByText would throw.
    expect(screen.queryByText(/We’ve sent/)).toBeNull();
    await press('Send a new code');
    await screen.findByText(/We’ve sent/);
  });

  it('a refusal that is none of the account’s can be tried again', async () => {
    const { arrivesAt } = await openApp();
    disturb({ route: 'POST hubix/sessions/create', status: 403 });
    await enterAddress('leo@lorimo.test');
    await press('I have a password');
    await fill('Password', kPassword);
    await press('Start playing');
    await screen.findByText(/We couldn’t sign you in/);
    // The password is not typed again, so the retry also depends on the field having kept it.
    fireEvent.keyDown(screen.getByLabelText('Password'), { key: 'Enter' });
    await arrivesAt('GameList');
  });
});

describe('going back', () => {
  it('while an address is looked up leads nowhere else later', async () => {
    const { arrivesAt, navigationService } = await openApp();
    disturb({ route: kLookUp, delay: 300 });
    await enterAddress('maya@lorimo.test');
    act(() => navigationService.navigateBack());
    await arrivesAt('PreAuthLogin');
    // The route is checked only after this request has shown up and the app has gone quiet.
    // Checked straight after going back, it would pass before the delayed answer could lead
    // anywhere.
    await waitFor(() => expect(requests().at(-1)!.title).toMatch(/accounts$/));
    await act(quiet);
    expect(navigationService.currentRoute).toBe('PreAuthLogin');
  });

  // Both cases leave the code screen with a request under way, once at the check of the code and
  // once at the start of the session.
  it.each([
    ['a code is checked', 'POST vessik/v2/app/:app/account/recover'],
    ['the session begins', 'POST hubix/sessions/create'],
  ])('while %s ends the sign-in, and another player can come at once', async (_what, route) => {
    const { app, arrivesAt, navigationService, signIn } = await openApp();
    await enterAddress('maya@lorimo.test');
    await arrivesAt('PreAuthEmailAuthCode');
    // Set before the code is filled in, because filling it in sends it.
    disturb({ route, delay: 500 });
    await fill('Digit 1 of 6', await waitFor(lastCode));
    // Once the list of faults is empty, the delay has been taken up and the request is being held,
    // so going back now interrupts it.
    await waitFor(() => expect(phone.server.world.faults).toEqual([]));
    act(() => navigationService.navigateBack());
    await arrivesAt('PreAuthEmailLogin');
    await signIn('Greta');
    // As long as the delay above, so the held answer for the first player has time to arrive
    // before the name is checked.
    await act(() => TimeUtils.sleep(500));
    expect(app.get(DomainStoreTypes.User).loggedInUser?.name).toBe('Greta');
  });
});

it('who has signed out is not signed in by what the maker’s games still share', async () => {
  const { app, arrivesAt, loginStore, signIn } = await openApp();
  await signIn('Maya');
  // Makes the removal of the shared token fail, so the player has to stay signed out even though
  // that token was not deleted.
  const deleteSsoToken = () => Promise.reject(new Error('broken'));
  Object.assign(app.native.RNVessikSsoBridge!, { deleteSsoToken });
  disturb({ route: 'POST track/logMulti', delay: 300 });
  await act(() => loginStore.attemptLogout());
  await arrivesAt('PreAuthLogin');
  await act(quiet);
  expect(loginStore.loginState).toBe('LoggedOut');
});

describe('confirming a new address', () => {
  it('leaves the player signed in when the network fails', async () => {
    const { arrivesAt, loginStore, navigationService, signIn } = await openApp();
    await signIn('Maya');
    const params: AuthCodeParams = {
      emailInput: 'maya@home.test',
      requestAuthCode: vi.fn(async () => {}),
      onConfirmAuthCode: vi.fn(() => Promise.reject(new Error('Network Error'))),
    };
    await act(() => navigationService.navigate({ routeName: 'EmailAuthCode', params }));
    await arrivesAt('EmailAuthCode');
    await fill('Digit 1 of 6', '123456');
    await press('OK');
    // The message must have closed before the login state is read.
    await waitFor(() => expect(screen.queryByText('OK')).toBeNull());
    expect(loginStore.isLoggedInToHubix).toBe(true);
    // `false` is the `resend` argument: the code was requested once, and not as a repeat.
    expect(params.requestAuthCode).toHaveBeenCalledExactlyOnceWith(false);
    expect(params.onConfirmAuthCode).toHaveBeenCalledExactlyOnceWith('123456');
  });
});

it('a press while the last player still leaves shows that it waits', async () => {
  const { app, loginStore } = await openApp();
  // The test holds the sign-out open through this promise and ends it by calling `leave`.
  const { promise: left, resolve: leave } = Promise.withResolvers<void>();
  const loginUIStore = app.get(ScreenStoreTypes.Login);
  // The pressed sign-in never settles, so at the end the screen must still count as loading.
  vi.spyOn(loginUIStore, 'attemptAuthenticationMethod').mockReturnValue(new Promise(() => {}));
  // Shadows the store's own method on this one object, so whoever asks gets the promise held
  // above.
  Object.defineProperty(loginStore, 'whenSignedOut', { value: () => left });
  const services = [app.get(ServiceTypes.Navigation), app.get(ServiceTypes.Logging)] as const;
  // Built by hand from the app's stores and services, apart from the attempts object of the screen
  // itself.
  const attempts = new LoginAttempts(loginUIStore, loginStore, ...services);
  // The automatic attempt begins first and the press follows while the sign-out is pending. When
  // the automatic one finishes, it must not clear the loading state that now belongs to the press.
  const ownAttempt = attempts.attemptSsoLoginWhenVessikEnabled();
  void attempts.onLoginPressed(AuthenticationMethod.Facebook);
  await quiet();
  leave();
  await ownAttempt;
  expect(attempts.isLoading).toBe(true);
});
