import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { TestPhone } from '../../../tools/test/TestPhone';
import { VantrelIdentityLoginType } from '../identity/VantrelIdentityLogin';
import { AuthenticationMethod } from './AuthenticationMethod';

const phone = await TestPhone.create();
afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('x', async () => {
  const app = await phone.launch();
  const loginStore = app.get(DomainStoreTypes.Login);
  phone.picks = 'Maya';
  await loginStore.attemptAuthenticationMethod(AuthenticationMethod.Facebook);
  expect(loginStore.loginState).toBe('LoggedInAndFBConnected');
  await app.get(DomainStoreTypes.User).whenLoggedInUser;
  expect(app.get(DomainStoreTypes.User).loggedInUser?.name).toBe('Maya');
  const again = await phone.launch();
  await again.get(DomainStoreTypes.Login).loginStateLoaded;
  expect(again.get(DomainStoreTypes.Login).loginState).toBe('LoggedInAndFBConnected');
});
