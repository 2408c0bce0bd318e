import { afterAll, beforeEach, expect, it } from 'vitest';
import { kMinuteInMillis, kSecondInMillis } from '../time/TimeConstants';
import { killApp, pass, playInMemory, readSwitch, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

type Documents = readonly { readonly name: string; readonly fields: { readonly Document: object } }[];

/** Another device of the player takes the turn. */
function takeElsewhere(name: string): void {
  const { fields } = (readSwitch('Storage', 'Player') as Documents).find(({ name: player }) => player === 'Maya')!;
  const DeviceTurns = { [name]: { device: 'other', since: Date.now() } };
  turn('Storage', 'Player', { name: 'Maya', fields: { Document: { ...fields.Document, DeviceTurns } } });
}

async function take(name: string): Promise<boolean | undefined> {
  const { isTurnOfDevice } = await import('./DeviceTurns');
  let answer: boolean | undefined;
  void isTurnOfDevice(name).then(isOurs => (answer = isOurs));
  await pass(5 * kSecondInMillis);
  return answer;
}

it('gives each turn to the first device that asks, and to another one after some minutes', async () => {
  const { setOnline, signIn } = await playInMemory();
  void signIn('Maya');
  await pass(10 * kSecondInMillis);
  takeElsewhere('season');
  expect([await take('season'), await take('level'), await take('level')]).toEqual([false, true, true]);
  await pass(11 * kMinuteInMillis);
  expect(await take('season')).toBe(true);
  setOnline(false);
  expect(await take('tiles')).toBe(true);
});

it('remembers who has a turn when the app starts again without a network', async () => {
  const { setOnline, signIn } = await playInMemory();
  void signIn('Maya');
  await pass(10 * kSecondInMillis);
  takeElsewhere('season');
  expect([await take('season'), await take('level')]).toEqual([false, true]);
  setOnline(false);
  await pass(5 * kSecondInMillis);
  killApp();
  await playInMemory();
  expect([await take('season'), await take('level')]).toEqual([false, true]);
});
