import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kPassword } from '@simulator/server/identities';
import { TestPhone } from './TestPhone';
import { TimeUtils } from '@/core/time/TimeUtils';
import { VantrelIdentityLoginType } from '@/net/identity/VantrelIdentityLogin';
import { VessikAccountStatus } from '@/net/identity/VessikAccountStatus';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';

const { EmailAuthcode, EmailPassword, EmailUnverified } = VantrelIdentityLoginType;

/** The phone of one test file, and what players do on it to sign in. */
export const phone = await TestPhone.create();

/** Starts the app and waits until it knows whether somebody is signed in. */
export async function launch(...how: Parameters<TestPhone['launch']>) {
  const app = await phone.launch(...how);
  const stores = {
    app,
    loginStore: app.get(DomainStoreTypes.Login),
    identityStore: app.get(DomainStoreTypes.VantrelIdentity),
    userStore: app.get(DomainStoreTypes.User),
  };
  await stores.loginStore.loginStateLoaded;
  return stores;
}
export type Stores = Awaited<ReturnType<typeof launch>>;

/** Signs in through the window of a network, in which the player picks a name, `cancel` or `fail`. */
export async function signInAs({ loginStore }: Stores, name: string, method: AuthenticationMethod): Promise<void> {
  phone.picks = name;
  await loginStore.attemptAuthenticationMethod(method);
}

/** The code that "was sent by e-mail" last: it stands in the simulator's console. */
export function lastCode(): string {
  const mail = phone.server.world.entries.findLast(({ kind }) => kind === 'e-mail');
  return (mail!.details as { code: string }).code;
}

export async function requestCode({ app }: Stores, id: string): Promise<string> {
  const login = { id, type: EmailUnverified };
  await app.get(ServiceTypes.VantrelIdentity).requestAuthCode({ locale: 'en-US', login, resend: false });
  return lastCode();
}

export async function signInWithCode(stores: Stores, id: string): Promise<void> {
  const { identityStore, loginStore } = stores;
  await loginStore.whenSignedOut();
  const status = await identityStore.canRecoverAccount({ id, type: EmailUnverified });
  const login = { id, secret: await requestCode(stores, id), type: EmailAuthcode };
  const isKnown = status === VessikAccountStatus.GameAccountExists;
  const prove = () => (isKnown ? identityStore.recoverAccount(login) : identityStore.createAccount({ login }));
  await loginStore.attemptAuthenticationMethod(AuthenticationMethod.Email, prove);
}

export async function signInWithPassword(
  { identityStore, loginStore }: Stores,
  id: string,
  secret = kPassword,
): Promise<void> {
  const prove = () => identityStore.recoverAccount({ id, secret, type: EmailPassword });
  await loginStore.attemptAuthenticationMethod(AuthenticationMethod.Email, prove);
}

/** What the server has answered. */
export const requests = () =>
  phone.server.world.entries.flatMap(({ kind, title, details }) =>
    kind === 'request' ? [{ title, ...(details as { headers: Record<string, string>; body?: unknown }) }] : [],
  );

/** The app and its server share a thread: how often they get to work, and the pause before each time. */
const [kTurns, kPause] = [15, 10];

/** Waits until the app has nothing more to ask. */
export async function quiet(): Promise<void> {
  for (let seen = -1; seen !== requests().length;) {
    seen = requests().length;
    for (let turn = 0; turn < kTurns; turn++) await TimeUtils.sleep(kPause);
  }
}

/** Lets the server's next answers to a route be something else. */
export const disturb = (fault: (typeof phone.server.world.faults)[number]) =>
  void phone.server.world.faults.push({ times: 1, ...fault });

/**
 * Maya's name, and her ids at the game, at the network of accounts and at the social network: as whole numbers that
 * measure no time. Times of day end in ".101", requests take 101 ms, and longer numbers hold anything.
 */
export const kTracesOfMaya = /[Mm]aya|(?<!\d\.|Time":")\b(?:101|9101|5101)\b/;
