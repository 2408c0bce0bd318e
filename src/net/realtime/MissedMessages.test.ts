import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { pass, playInMemory, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { WhirraCommandiPubType } from './WhirraCommand';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const { conversation, guilds } = WhirraCommandiPubType;

/** Somebody plays, and a feature asks `afterGap` what it has missed. The line has just opened for the first time. */
async function play() {
  const game = await playInMemory();
  const whirraService = game.app.get(ServiceTypes.Whirra);
  const afterGap = vi.fn(async () => {});
  whirraService.registeriPubListener({ object: {}, type: guilds, afterGap });
  const signedIn = game.signIn('Maya');
  await pass(4000);
  await signedIn;
  const asked = () => {
    const { length } = afterGap.mock.calls;
    afterGap.mockClear();
    return length;
  };
  return { ...game, whirraService, afterGap, asked };
}

it('asks after each gap, whatever has caused it, and once for all who name the same question', async () => {
  const { asked, afterGap, setForeground, setOnline, whirraService } = await play();
  // What was asked before the first line lacks what has happened until then.
  expect(asked()).toBe(1);
  whirraService.registeriPubListener({ object: {}, type: conversation, onResponse() {}, afterGap });
  whirraService.registeriPubListener({ object: {}, type: conversation, onResponse() {}, afterGap: 'nothing' });
  for (const change of [setForeground, setOnline]) {
    change(false);
    await pass(60_000);
    expect(asked()).toBe(0);
    change(true);
    await pass(900);
    expect(asked()).toBe(0);
    await pass(3000);
    expect(asked()).toBe(1);
  }
  turn('Realtime', 'Drop everybody', null);
  await pass(5000);
  expect(asked()).toBe(1);
  await pass(60_000);
  expect(asked()).toBe(0);
});

it('spreads the questions over two seconds', async () => {
  const { asked, whirraService } = await play();
  const times: number[] = [];
  for (let count = 0; count < 50; count += 1) {
    whirraService.registeriPubListener({ object: {}, type: guilds, afterGap: () => times.push(Date.now()) });
  }
  asked();
  turn('Realtime', 'Drop everybody', null);
  await vi.waitFor(() => pass(10).then(() => expect(whirraService.hasSession).toBe(false)));
  await vi.waitFor(() => pass(10).then(() => expect(whirraService.hasSession).toBe(true)), { timeout: 10_000 });
  const opened = Date.now();
  await pass(2100);
  expect(times).toHaveLength(50);
  expect(Math.max(...times) - opened).toBeLessThanOrEqual(2000);
  expect(Math.max(...times) - Math.min(...times)).toBeGreaterThan(1000);
});

it('goes on until there is an answer, but not for somebody who has left', async () => {
  const { asked, afterGap, setForeground, setOnline } = await play();
  asked();
  afterGap.mockRejectedValue(new Error('No answer'));
  setOnline(false);
  setOnline(true);
  await pass(12_000);
  expect(asked()).toBeGreaterThan(1);
  setForeground(false);
  await pass(60_000);
  expect(asked()).toBe(0);
  setForeground(true);
  await pass(5000);
  afterGap.mockResolvedValue();
  await pass(60_000);
  expect(asked()).toBeGreaterThan(1);
  await pass(600_000);
  expect(asked()).toBe(0);
});

it('asks somebody’s questions though the line stays down, and again once it is there', async () => {
  const { asked, setForeground } = await play();
  asked();
  turn('Realtime', 'Down', true);
  setForeground(false);
  await pass(1000);
  setForeground(true);
  await pass(8000);
  expect(asked()).toBe(1);
  turn('Realtime', 'Down', false);
  await pass(60_000);
  expect(asked()).toBe(1);
});
