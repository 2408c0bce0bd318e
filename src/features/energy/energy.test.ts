import { autorun } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { kQuickPlayEventsEnergyProductId, kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { EnergyPurchaseType, EnergyType } from '@/features/energy';
import { controls } from '@simulator/server/control';
import { players } from '@simulator/server/players';
import { ticketsOf } from '@simulator/server/tickets';
import { disturb, phone } from '../../../tools/test/player';
import { killApp, pass, playInMemory, skip, turn } from '../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../tools/test/players';

afterAll(phone.server.close);
phone.addFeatures('solo-challenge', 'quick-play');
beforeEach(() => phone.reset());

const { QuickPlayEvent, SoloSeriesEnergy } = EnergyType;
const kSolo = 'Solo series';

/** Maya has one ticket of the solo series, and waits 48 minutes for the next. */
async function play() {
  const game = await playGame();
  const energy = game.app.get(DomainStoreTypes.Energy);
  const economy = game.app.get(DomainStoreTypes.Economy);
  /** Tickets of the solo series, and coins. */
  const held = () => [energy.energy(SoloSeriesEnergy), economy.coinBalance];
  const purchases = () => countOf('POST hubix/energy/purchase');
  return { ...game, energy, economy, held, purchases };
}
const give = (fields: object) => turn('Tickets', 'Tickets of', { name: 'Maya', fields });

it('tickets grow back one by one, and end at a full set', async () => {
  const { energy, held, setForeground } = await play();
  expect([held()[0], energy.energyCountdown(SoloSeriesEnergy)]).toEqual([1, expect.stringMatching(/^47m 5\ds$/)]);
  await pass(48 * kMinuteInMillis);
  expect(held()[0]).toBe(2);
  setForeground(false);
  await skip(3 * 24 * kHourInMillis);
  setForeground(true);
  expect([held()[0], energy.energyCountdown(SoloSeriesEnergy), energy.energy('nobody’s')]).toEqual([5, null, 0]);
});

it('have grown when a device wakes up, and while the line was down', async () => {
  const { held, setForeground, setOnline } = await play();
  setOnline(false);
  setForeground(false);
  // The timers of a sleeping device stand still.
  vi.setSystemTime(Date.now() + 3 * kHourInMillis);
  setForeground(true);
  expect(held()[0]).toBe(3);
  setOnline(true);
  await pass(kMinuteInMillis);
  expect(held()[0]).toBe(3);
});

it('are those of the server again after somebody has set the device’s clock', async () => {
  const { held, network, setForeground } = await play();
  network.tellsTime = true;
  /** The server's time goes on. */
  const setClock = async (hours: number) => {
    setForeground(false);
    vi.setSystemTime(Date.now() + hours * kHourInMillis);
    controls['PUT clock']!({ body: { offset: phone.server.world.clockOffset - hours * kHourInMillis } });
    setForeground(true);
    await pass(10_000);
  };
  for (const hours of [3, -3, -3]) {
    await setClock(hours);
    expect(held()[0]).toBe(1);
  }
});

it('have grown when the app starts again without a network', async () => {
  await play();
  await pass(2000);
  killApp();
  vi.setSystemTime(Date.now() + 3 * kHourInMillis);
  const { app, setOnline } = await playInMemory();
  setOnline(false);
  await pass(1000);
  expect(app.get(DomainStoreTypes.Energy).energy(SoloSeriesEnergy)).toBe(3);
});

it('are the same on all devices, and the next player has their own', async () => {
  const { energy, held, loginStore, signIn } = await play();
  give({ [kSolo]: 8 });
  await pass(100);
  expect([held()[0], energy.isEnergyOverTheCap(SoloSeriesEnergy), energy.energyDepleted(SoloSeriesEnergy)]).toEqual([
    8,
    true,
    0,
  ]);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  expect(held()[0]).toBe(0);
  void signIn('Greta');
  await pass(5000);
  expect([held()[0], energy.energyCountdown(SoloSeriesEnergy)]).toEqual([5, null]);
});

it('pay for games: from a full set on, the next one grows', async () => {
  const { energy, held, network } = await play();
  give({ [kSolo]: 5 });
  await pass(100);
  network.delay = 2000;
  void energy.fetchEnergy();
  // The answer is on its way, and knows nothing of the game.
  await pass(1000);
  expect([0, 6, 1].map(amount => energy.deductEnergy(SoloSeriesEnergy, amount).success)).toEqual([false, false, true]);
  await pass(5000);
  expect([held()[0], energy.energyCountdown(SoloSeriesEnergy)]).toEqual([4, '1h 59m']);
  energy.grantEnergy(SoloSeriesEnergy, 1);
  expect(energy.timeOffFullEnergy(SoloSeriesEnergy)).toBe(0);
});

describe('a refill', () => {
  it('is paid once, however often it is pressed', async () => {
    const { energy, held, purchases } = await play();
    expect(energy.energyRefillCoinCost(SoloSeriesEnergy)).toBe(40);
    const presses = [energy.purchaseEnergy(SoloSeriesEnergy), energy.purchaseEnergy(SoloSeriesEnergy)];
    await pass(1000);
    expect([await Promise.all(presses), held(), purchases()]).toEqual([[true, true], [5, 1210], 1]);
  });

  it.each([
    ['is there although its answer was lost', { status: 0, isDone: true }, true, [5, 1210]],
    ['that the server has not heard of costs nothing', { status: 0 }, false, [1, 1250]],
    ['costs nothing when it is refused', { status: 412 }, false, [1, 1250]],
  ])('%s', async (_case, fault, isThere, expected) => {
    const { energy, held, purchases } = await play();
    disturb({ route: 'POST hubix/energy/purchase', ...fault });
    const refill = energy.purchaseEnergy(SoloSeriesEnergy);
    await pass(5000);
    expect([await refill, held(), purchases()]).toEqual([isThere, expected, 1]);
  });

  it('that is refused, since another device has bought it, is there, and not offered again', async () => {
    const { energy } = await play();
    const before = energy.energyDepleted(SoloSeriesEnergy);
    // No message tells of it.
    ticketsOf(players.now[0]!)[kSoloSeriesEnergyProductId].balance = 5;
    disturb({ route: 'POST hubix/energy/purchase', status: 412 });
    const refill = energy.purchaseEnergy(SoloSeriesEnergy);
    await pass(5000);
    expect([await refill, before, energy.energyDepleted(SoloSeriesEnergy)]).toEqual([true, 4, 0]);
  });

  it('ends soon without a network, and tickets go on growing', async () => {
    const { energy, held, setOnline } = await play();
    setOnline(false);
    const refill = energy.purchaseEnergy(SoloSeriesEnergy);
    await pass(9000);
    expect([await refill, held()]).toEqual([false, [1, 1250]]);
    await pass(48 * kMinuteInMillis);
    expect(held()).toEqual([2, 1250]);
  });

  it('is not the next player’s', async () => {
    const { energy, held, loginStore, network, signIn } = await play();
    network.delay = 60_000;
    const refill = energy.purchaseEnergy(SoloSeriesEnergy);
    await pass(30);
    network.delay = 0;
    void loginStore.attemptLogout();
    await pass(20_000);
    void signIn('Greta');
    await pass(5000);
    turn('Tickets', 'Tickets of', { name: 'Greta', fields: { [kSolo]: 2 } });
    await pass(60_000);
    expect([await refill, held()]).toEqual([false, [2, 1250]]);
  });

  it('comes in a package for quick play: a full one, or for the rest', async () => {
    const { energy, held } = await play();
    await pass(10_000);
    const offer = () => [energy.energyRefillPackageId(QuickPlayEvent), energy.energyRefillCoinCost(QuickPlayEvent)];
    expect(offer()).toEqual(['qpe_tickets_2', 20]);
    give({ 'Quick play': 0 });
    await pass(100);
    expect(offer()).toEqual(['qpe_tickets_full', 50]);
    const refill = energy.purchaseEnergy(QuickPlayEvent);
    await pass(1000);
    expect([await refill, energy.energy(QuickPlayEvent), held()[1]]).toEqual([true, 5, 1200]);
  });

  it('costs nothing where another device has paid for it while this one slept', async () => {
    const { energy, held, network, setForeground } = await play();
    setForeground(false);
    await pass(kMinuteInMillis);
    ticketsOf(players.now[0]!)[kQuickPlayEventsEnergyProductId].balance = 5;
    network.delay = 3000;
    setForeground(true);
    await pass(600);
    const refill = energy.purchaseEnergy(QuickPlayEvent);
    await pass(30_000);
    expect([await refill, energy.energy(QuickPlayEvent), held()[1]]).toEqual([true, 5, 1250]);
  });

  it('that a season pass gives costs nothing, once a day', async () => {
    const { energy, held } = await play();
    turn('Season', 'Has the VIP side', true);
    const take = async () => {
      const refill = energy.purchaseEnergy(SoloSeriesEnergy, EnergyPurchaseType.Premium);
      await pass(2000);
      return refill;
    };
    expect([await take(), held()]).toEqual([true, [5, 1250]]);
    give({ [kSolo]: 0 });
    expect([await take(), held()]).toEqual([false, [0, 1250]]);
  });
});

it('a countdown is drawn once a minute, and in the last hour once a second', async () => {
  const { energy } = await play();
  const drawn = () => {
    const texts: unknown[] = [];
    const stop = autorun(() => texts.push(energy.energyCountdown(SoloSeriesEnergy)));
    return { texts, stop };
  };
  const near = drawn();
  await pass(10_000);
  near.stop();
  await pass(48 * kMinuteInMillis);
  const far = drawn();
  await pass(2 * kMinuteInMillis);
  far.stop();
  expect([near.texts.length, far.texts.length]).toEqual([11, 3]);
});
