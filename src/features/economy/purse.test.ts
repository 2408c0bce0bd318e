import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { calendarRecord, claimDay } from '@simulator/server/calendars';
import { players } from '@simulator/server/players';
import { purseOf, tellPurse } from '@simulator/server/purses';
import { ticketsOf } from '@simulator/server/tickets';
import { phone } from '../../../tools/test/player';
import { pass, turn } from '../../../tools/test/playInMemory';
import { play } from '../../../tools/test/players';
import { randomNumbers } from '../../../tools/test/randomNumbers';

phone.addFeatures('store', 'rewards', 'energy');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kPacks = ['lrm2_heat_map_5', 'lrm3_word_finder_1', 'no_ads_hour', 'lrm3_heat_map_plus_dwp', 'iris_paint_20'];
const kRequests = [
  'POST hubix/coin_transactions',
  'POST hubix/inventory_items/claim',
  'POST hubix/inventory_items/use',
  'POST hubix/energy/purchase',
  'PUT hubix/users/grant_calendar_bonus',
  'GET hubix/inventory_items',
  'GET hubix/users/current_energy',
];

/** Whatever a player does on two devices while answers get lost and come late: when all is calm, the screen is right. */
it.each([7, 11, 19, 37, 44, 58])('a purse is right in the end: walk %i', async seed => {
  vi.useFakeTimers({ now: Date.parse('2026-06-10T18:00:00Z') });
  const { app, loginStore, network, setOnline, signIn } = await play();
  const [economy, energy, calendar] = [
    app.get(DomainStoreTypes.Economy),
    app.get(DomainStoreTypes.Energy),
    app.get(DomainStoreTypes.DailyLoginBonus),
  ];
  const random = randomNumbers(seed);
  const oneOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
  const maya = players.now.find(({ name }) => name === 'Maya')!;
  const purse = purseOf(maya);
  const tickets = ticketsOf(maya)[kSoloSeriesEnergyProductId];

  const buy = () => {
    const pack = economy.getPackageModel(oneOf(kPacks));
    if (pack) economy.purchasePackage(pack).catch(() => {});
  };
  const steps: readonly (() => unknown)[] = [
    buy,
    buy,
    () =>
      economy
        .claimClaimableInventoryItems(economy.rewards.claimableItems.slice(0, 1).map(({ id }) => id))
        .catch(() => {}),
    () => calendar.claimDailyBonus(),
    () => app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true }),
    () => energy.purchaseEnergy(kSoloSeriesEnergyProductId),
    () => economy.useInventoryItem({ params: { product_identifier: 'heat_map_product' }, locallyDecrement: true }),
    () => {
      purse.coins -= 7;
      tellPurse(maya);
    },
    () => {
      claimDay(maya, calendar.activeCalendar?.id, calendarRecord(maya).calendar_progress + 1);
      tellPurse(maya);
    },
    () => turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': Math.floor(random() * 4) } }),
    () =>
      phone.server.world.faults.push({
        route: oneOf(kRequests),
        status: oneOf([0, 429, 503]),
        isDone: random() < 0.6,
        times: Math.ceil(random() * 5),
      }),
    () => (network.delay = oneOf([0, 300, 2000, 6000])),
    () => setOnline(random() < 0.7),
    async () => {
      if (random() < 0.7) return;
      void loginStore.attemptLogout();
      await pass(3000);
      signIn('Maya').catch(() => {});
    },
  ];
  for (let step = 0; step < 50; step += 1) {
    // Nobody waits for what takes time: it must not matter.
    void oneOf(steps)();
    await pass(oneOf([0, 10, 30, 100, 1000, 4000]));
  }

  phone.server.world.faults = [];
  network.delay = 0;
  setOnline(true);
  await pass(20 * kSecondInMillis);
  if (!loginStore.isLoggedInToHubix) {
    signIn('Maya').catch(() => {});
    await pass(20 * kSecondInMillis);
  }
  const { inventoryItemMap: items, coinBalance, rewards } = economy;
  const goods = [...purse.items].filter(([id]) => id !== kSoloSeriesEnergyProductId);
  expect({
    coins: coinBalance,
    waiting: rewards.claimableItems.map(({ id }) => id),
    goods: goods.map(([id]) => [id, items.get(id)?.uses ?? 0]),
    tickets: energy.energy(kSoloSeriesEnergyProductId),
    day: calendar.lastCollectedDay,
  }).toEqual({
    coins: purse.coins,
    waiting: purse.claimables.map(({ id }) => id),
    goods: goods.map(([id, { uses }]) => [id, uses]),
    tickets: tickets.balance,
    day: calendarRecord(maya).calendar_progress,
  });
});
