import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { publish, realtime } from '@simulator/server/realtime';
import { pass, playInMemory, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { WhirraCommandiChatType, WhirraCommandiPubType } from './WhirraCommand';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Somebody with the app in front of them. */
async function playAs(name: string) {
  const game = await playInMemory();
  const signedIn = game.signIn(name);
  await pass(3000);
  await signedIn;
  const opened = vi.spyOn(game.network.sockets, 'add');
  return { ...game, opened, whirraService: game.app.get(ServiceTypes.Whirra) };
}

/** The players whose sessions the server holds. */
const online = () => [...realtime.now.sessions].map(({ player }) => player.name);

describe('the channel', () => {
  it('is open while the player is here, and shows the native part whether it is', async () => {
    const { setForeground, setOnline, opened, app, loginStore } = await playAs('Maya');
    const { connected } = app.get(DomainStoreTypes.Whirra);
    expect([online(), connected.value]).toEqual([['Maya'], true]);
    for (const leave of [setForeground, setOnline]) {
      leave(false);
      await pass(100);
      expect([online(), connected.value]).toEqual([[], false]);
      // A short look at the app opens nothing.
      leave(true);
      await pass(500);
      leave(false);
      await pass(2000);
      expect(opened).not.toHaveBeenCalled();
      leave(true);
      await pass(1200);
      expect(online()).toEqual(['Maya']);
      expect(opened).toHaveBeenCalledOnce();
      opened.mockClear();
    }
    void loginStore.attemptLogout();
    await pass(100);
    expect(online()).toEqual([]);
  });

  it('returns by itself after a loss, with growing pauses, but not to a player who has left', async () => {
    const { network, setForeground, opened } = await playAs('Maya');
    vi.spyOn(Math, 'random').mockReturnValue(1);
    const times = [Date.now()];
    opened.mockImplementation(socket => {
      times.push(Date.now());
      return Set.prototype.add.call(network.sockets, socket) as typeof network.sockets;
    });
    turn('Realtime', 'Down', true);
    await pass(kHourInMillis);
    const pauses = times.slice(1).map((time, index) => Math.round((time - times[index]!) / 1000));
    expect(pauses).toEqual([2, 4, 8, 16, 32, 64, 128, 256]);

    // All attempts are used up: only the player's return begins anew.
    setForeground(false);
    setForeground(true);
    await pass(1500);
    expect(opened).toHaveBeenCalledTimes(pauses.length + 1);
    setForeground(false);
    turn('Realtime', 'Down', false);
    await pass(kHourInMillis);
    expect(opened).toHaveBeenCalledTimes(pauses.length + 1);
  });

  it('returns just as soon after many losses, if it had a session between them', async () => {
    const { whirraService } = await playAs('Maya');
    for (let loss = 0; loss < 20; loss += 1) {
      turn('Realtime', 'Drop everybody', null);
      await pass(3000);
      expect(whirraService.hasSession).toBe(true);
    }
  });

  it('gives up a socket that is refused, and tries again at each return and each new network', async () => {
    const { opened, setForeground, setOnline } = await playAs('Maya');
    turn('Realtime', 'Sessions', 'are refused');
    turn('Realtime', 'Drop everybody', null);
    await pass(60_000);
    expect(opened).toHaveBeenCalledTimes(1);
    for (const change of [setForeground, setOnline]) {
      opened.mockClear();
      change(false);
      await pass(100);
      change(true);
      await pass(60_000);
      expect(opened).toHaveBeenCalledTimes(1);
      expect(realtime.now.connections.size).toBe(0);
    }
    turn('Realtime', 'Sessions', 'are opened');
    setForeground(false);
    setForeground(true);
    await pass(2000);
    expect(online()).toEqual(['Maya']);
  });

  it('does not wait for ever for a dead line', async () => {
    const { network, setForeground, whirraService } = await playAs('Maya');
    const [first] = network.sockets;
    first!.die();
    setForeground(false);
    setForeground(true);
    await pass(17_000);
    expect([...network.sockets].map(({ isDead }) => isDead)).toEqual([true, false]);

    turn('Realtime', 'Sessions', 'stay unanswered');
    turn('Realtime', 'Drop everybody', null);
    await pass(10_000);
    turn('Realtime', 'Sessions', 'are opened');
    expect(whirraService.hasSession).toBe(false);
    await pass(20_000);
    expect(whirraService.hasSession).toBe(true);
  });

  it('notices a line that died without a word, and returns within 20 seconds', async () => {
    const { network, whirraService } = await playAs('Maya');
    await pass(60_000);
    const [first] = network.sockets;
    first!.die();
    await pass(20_000);
    expect([...network.sockets].map(({ isDead }) => isDead)).toEqual([true, false]);
    expect(whirraService.hasSession).toBe(true);
  });

  it('leaves a server alone that never answers pings', async () => {
    turn('Realtime', 'Pings are answered', false);
    const { opened } = await playAs('Maya');
    await pass(kHourInMillis);
    expect(opened).not.toHaveBeenCalled();
  });

  it('takes the player’s token to secure addresses only', async () => {
    turn('Configuration', 'Key', { name: 'WhirraWebSocketHostname', fields: { Value: 'ws://a.example/' } });
    const { network } = await playAs('Maya');
    await pass(60_000);
    expect(network.sockets.size).toBe(0);
  });
});

describe('what is sent', () => {
  const type = WhirraCommandiChatType.user_is_typing;

  it('reaches the other player, and waits for a session', async () => {
    const { whirraService, setOnline } = await playAs('Greta');
    const onResponse = vi.fn();
    const onPresenceChanged = vi.fn();
    whirraService.registeriChatListener({ object: {}, type, onResponse });
    whirraService.registerPresenceListener({ object: {}, onPresenceChanged });
    setOnline(false);
    await pass(100);
    void whirraService.addFriends([9101, 9102]);
    void whirraService.oChatMessage({ uid: 9102, msg: { type, is_typing: true } });
    setOnline(true);
    await pass(2000);
    expect(onPresenceChanged).toHaveBeenCalledExactlyOnceWith(9102, true);
    expect(onResponse).toHaveBeenCalledExactlyOnceWith({ uid: 9102, msg: { type, is_typing: true } });
  });

  it('is not sent for the next player', async () => {
    const { whirraService, setOnline, loginStore, signIn } = await playAs('Maya');
    setOnline(false);
    await pass(100);
    void whirraService.addFriends([9999]);
    void loginStore.attemptLogout();
    await pass(10_000);
    setOnline(true);
    void signIn('Greta');
    await pass(3000);
    expect(online()).toEqual(['Greta']);
    expect([...realtime.now.friends.values()].some(friends => friends.has(9999))).toBe(false);
  });
});

it('hands published messages to all listeners of their type, though one of them fails', async () => {
  const { whirraService } = await playAs('Maya');
  const broken = vi.fn(() => {
    throw new Error('broken');
  });
  const [replaced, first, second] = [vi.fn(), vi.fn(), vi.fn()];
  const owner = {};
  const type = WhirraCommandiPubType.hubixGameMessage;
  for (const [object, onResponse] of [
    [{}, broken],
    [owner, replaced],
    [{}, first],
    [owner, second],
  ] as const) {
    whirraService.registeriPubListener({ object, type, onResponse, afterGap: 'nothing' });
  }
  publish(9101, type, { event: 'moveAdd' });
  await pass(100);
  expect(replaced).not.toHaveBeenCalled();
  const message = { event: 'moveAdd', whirraTimeStamp: expect.any(Number) };
  for (const listener of [broken, first, second]) expect(listener).toHaveBeenCalledExactlyOnceWith(message);
  whirraService.unregisteriPubListenerObject(owner, type);
  publish(9101, type, {});
  await pass(100);
  expect([first, second].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});
