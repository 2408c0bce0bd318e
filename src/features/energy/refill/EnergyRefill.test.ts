/*
 * Plays refills from the press to the final balance in a game held in memory. Each test calls
 * visit, which signs Maya in and gives a refill a fake stage; it then changes coins, tickets,
 * price or network and moves time on with pass, as presses are not awaited. Results are mostly
 * read through tell: state, tickets shown, coins. The sums rest on Maya's start of 1250 coins,
 * with one of five solo series tickets and three of five for quick play.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone, requests } from '../../../../tools/test/player';

afterAll(phone.server.close);
phone.addFeatures('solo-challenge', 'quick-play');
beforeEach(() => phone.reset());

const setCoins = (Coins: number) => turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins } });
const give = (fields: object) => turn('Tickets', 'Tickets of', { name: 'Maya', fields });

/** Maya has one ticket of five, and opens the refill. */
async function visit(request: { energyType?: string; requiredAmountToPlay?: number } = {}) {
  const game = await playInMemory();
  void game.signIn('Maya');
  await pass(15_000);
  const { EnergyRefill, EnergyRefillType } = await import('./EnergyRefill');
  const { EnergyType } = await import('../models/EnergyType');
  // The refill gets its stores while it is constructed, so the game must be running by now. The
  // request has no taxonomyFrom, so nothing is counted.
  const refill = new EnergyRefill({ energyType: EnergyType.SoloSeriesEnergy, ...request } as never);
  const stage = { isUp: vi.fn(() => true), fly: vi.fn(async () => {}), fail: vi.fn() };
  refill.begin(stage);
  const press = (type = EnergyRefillType.Coins) => void refill.refill(type);
  // Read once as the baseline for opened, which compares its length with that of the list on
  // screen later.
  const { dialogsOnScreen } = game.app.get(ScreenStoreTypes.Dialog);
  const opened = () => game.app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length - dialogsOnScreen.length;
  const leaveStore = () => game.app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.at(-1)!.dismiss();
  const bought = () => requests().filter(({ title }) => title === 'POST hubix/energy/purchase').length;
  const tell = () => [refill.refillState, refill.shownBalance, game.app.get(DomainStoreTypes.Economy).coinBalance];
  return { ...game, refill, stage, press, opened, leaveStore, bought, tell, EnergyRefillType };
}

it('fills up once, and the tickets fly in', async () => {
  const { press, stage, tell, bought, EnergyRefillType } = await visit();
  press();
  // Both presses pass the first check, because the state changes only after hasCoins has been
  // awaited. The second check in refill stops the later one, as the state is Refilling by then.
  press();
  await pass(1000);
  // Four tickets were missing and cost 40 coins: 1250 - 40 = 1210.
  expect([tell(), bought()]).toEqual([['Filled', 5, 1210], 1]);
  expect(stage.fly.mock.calls).toEqual([[EnergyRefillType.Coins, 4]]);
});

it('leads to more coins, and then goes on by itself, once', async () => {
  const { press, opened, leaveStore, tell, bought } = await visit();
  setCoins(10);
  await pass(100);
  press();
  // Ignored, because the first press has set isInStore before it waits for the store.
  press();
  await pass(100);
  expect(opened()).toBe(1);
  setCoins(1010);
  await pass(100);
  void leaveStore();
  await pass(2000);
  // The refill goes on without a press once 1010 coins cover the price of 40, which leaves 970.
  expect([tell(), bought()]).toEqual([['Filled', 5, 970], 1]);
});

it.each([
  ['who buys no coins', 10, () => {}],
  ['whose refill has been closed meanwhile', 1010, ({ stage }) => stage.isUp.mockReturnValue(false)],
] satisfies [string, number, (visited: Awaited<ReturnType<typeof visit>>) => unknown][])(
  'buys nothing for players %s',
  async (_case, coins, happen) => {
    const visited = await visit();
    setCoins(10);
    await pass(100);
    visited.press();
    await pass(100);
    setCoins(coins);
    // A stage that is no longer up stops the refill at its second check, although 1010 coins would
    // be enough.
    happen(visited);
    await pass(100);
    void visited.leaveStore();
    await pass(2000);
    expect([visited.tell(), visited.bought()]).toEqual([['Refill', 1, coins], 0]);
  },
);

it('waits for another press after the coin store where it fills up quick play', async () => {
  const { press, leaveStore, tell } = await visit({ energyType: 'QuickPlayEvent' });
  setCoins(10);
  await pass(100);
  press();
  await pass(100);
  setCoins(1010);
  await pass(100);
  void leaveStore();
  await pass(2000);
  // For quick play hasCoins answers false after the store even when the coins now suffice, so the
  // balance stays at 3 and no coins are spent.
  expect(tell()).toEqual(['Refill', 3, 1010]);
});

it('is over when enough tickets have grown', async () => {
  const { tell } = await visit({ requiredAmountToPlay: 2 });
  await pass(kHourInMillis);
  // One ticket grows within the hour, and 1 + 1 reaches the required 2. The reaction set up by
  // begin ends the refill without a purchase.
  expect(tell()).toEqual(['Filled', 2, 1250]);
});

it('is not over while tickets are in the air, whatever comes meanwhile', async () => {
  const { stage, press, tell } = await visit({ requiredAmountToPlay: 2 });
  let land = () => {};
  stage.fly.mockReturnValue(new Promise<void>(resolve => (land = resolve)));
  press();
  await pass(1000);
  give({ 'Solo series': 6 });
  await pass(100);
  // The balance of 6 is above the required 2, but the reaction acts only in the state Refill. The
  // player still sees 1, since this stage never calls countLanded.
  expect(tell()).toEqual(['Refilling', 1, 1210]);
  land();
  await pass(0);
  expect(tell()).toEqual(['Filled', 6, 1210]);
});

it('fails at once without a network', async () => {
  const { press, stage, tell, bought, setOnline } = await visit();
  setOnline(false);
  press();
  await pass(100);
  expect([stage.fail.mock.calls.length, tell()[2], bought()]).toEqual([1, 1250, 0]);
});

it('lets players go who have waited long enough', async () => {
  const { network, press, refill, tell } = await visit();
  network.delay = 12_000;
  press();
  await pass(5000);
  expect(refill.isSlow).toBe(false);
  await pass(6000);
  // The flag goes up after 10 seconds: it is still down at 5, up at 11, and down again once the
  // answer has come.
  expect(refill.isSlow).toBe(true);
  await pass(20_000);
  expect([refill.isSlow, tell()]).toEqual([false, ['Filled', 5, 1210]]);
});

it('shows the new price where it has changed, and asks for another press', async () => {
  const { press, stage, tell, refill } = await visit({ energyType: 'QuickPlayEvent' });
  turn('Economy', 'Package', { name: 'qpe_tickets_2', fields: { Coins: 35 } });
  press();
  await pass(5000);
  // Price changed but count did not, so the refused purchase leads back to the offer instead of to
  // stage.fail. The second press pays 35: 1250 - 35 = 1215.
  expect([tell(), refill.offers.price, stage.fail.mock.calls]).toEqual([['Refill', 3, 1250], 35, []]);
  press();
  await pass(5000);
  expect(tell()).toEqual(['Filled', 5, 1215]);
});
