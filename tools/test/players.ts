import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { phone, requests } from './player';
import { pass, playInMemory, turn } from './playInMemory';

/** Lets the sign-in and all that follows it come to an end. */
const kUntilAtHome = 6 * kSecondInMillis;

/** The app at home, on a network in memory. A player who was signed in when the app ended still is. */
export async function play(name = 'Maya', ...how: Parameters<typeof playInMemory>) {
  const played = await playInMemory(...how);
  await pass(kSecondInMillis);
  if (!played.loginStore.isLoggedInToHubix) played.signIn(name).catch(() => {});
  await pass(kUntilAtHome);
  return { ...played, ...playerStores(played) };
}

/** The same on a new phone, with a server that has met nobody yet. */
export async function playAs(name?: string) {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  return play(name);
}

const playerStores = ({ app }: Pick<Awaited<ReturnType<typeof playInMemory>>, 'app'>) => ({
  presenceStore: app.get(DomainStoreTypes.Presence),
  profileStore: app.get(DomainStoreTypes.Profile),
  statsStore: app.get(DomainStoreTypes.Stats),
});

/** How often the app has asked the server for something: `countOf('POST hubix/games')`. */
export const countOf = (title: string): number => requests().filter(request => request.title === title).length;

/** Has requests answered with this status from now on. */
export const disturb = (route: string, status: number): unknown => controls['PUT faults']!({ body: { route, status } });
/** The server refuses the next request alone. */
export const refuseOnce = (route: string, status: number): unknown =>
  controls['PUT faults']!({ body: { route, status, times: 1 } });
/** The server does what it is asked for next, but nobody hears of it. */
export const loseAnswer = (route: string): unknown =>
  controls['PUT faults']!({ body: { route, status: 0, isDone: true, times: 1 } });
export const mend = (): unknown => controls['DELETE faults']!({ body: null });

/** Changes a player as the panel does. */
export const changePlayer = (name: string, fields: object): unknown => turn('Players', 'Player', { name, fields });
