/*
 * Checks that a button press made during the automatic sign-in waits its turn and that the spinner
 * stays until the pressed attempt has ended.
 */
import { expect, it, vi } from 'vitest';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { LoginAttempts } from './LoginAttempts';

type Stores = Required<ConstructorParameters<typeof LoginAttempts>>;

it('a press while the app signs in by itself keeps the spinner until its own end', async () => {
  // Promises resolved by hand keep both attempts open, so the test decides when each one ends.
  const sso = Promise.withResolvers<void>();
  const facebook = Promise.withResolvers<void>();
  const attemptAuthenticationMethod = vi.fn((method: AuthenticationMethod) =>
    method === AuthenticationMethod.Sso ? sso.promise : facebook.promise,
  );
  const loginStore = { whenSignedOut: async () => {}, isLoggedInToHubix: false };
  // The order is that of the constructor. Navigation and logging can stay empty objects: nobody
  // gets logged in and nothing fails.
  const stores = [{ attemptAuthenticationMethod }, loginStore, {}, {}] as unknown as Stores;
  const attempts = new LoginAttempts(...stores);

  void attempts.attemptSsoLoginWhenVessikEnabled();
  await vi.waitFor(() => expect(attemptAuthenticationMethod).toHaveBeenCalledTimes(1));
  const press = attempts.onLoginPressed(AuthenticationMethod.Facebook);
  // The login store would ignore a second attempt beside the first.
  await Promise.resolve();
  expect(attemptAuthenticationMethod).toHaveBeenCalledTimes(1);
  expect(attempts.isLoading).toBe(true);
  sso.resolve();
  await vi.waitFor(() => expect(attemptAuthenticationMethod).toHaveBeenCalledTimes(2));
  // The first attempt has switched the spinner off at its end; the waiting press has switched it
  // on again.
  expect(attempts.isLoading).toBe(true);
  facebook.resolve();
  await press;
  expect(attempts.isLoading).toBe(false);
});
