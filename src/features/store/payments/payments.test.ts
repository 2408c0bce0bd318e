import type { ReactElement } from 'react';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { packages } from '@simulator/server/catalogue';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { mend, play as playGame } from '../../../../tools/test/players';
import type { RNPaymentsBridge } from './RNPaymentsBridge';

/** What the player answers the platform's sheet. */
const ask = vi.fn<() => Promise<boolean>>();

phone.addFeatures('ads', 'web-shop');
afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  ask.mockReset().mockResolvedValue(true);
});

const kCoins = 'com.vantrel.lrm3.coin.pack_coins_small';
const kOrders = 'POST hubix/coin_transactions';

async function play(name = 'Maya') {
  const stores = await playGame(name);
  const { app } = stores;
  const { paymentSheet } = await import('@simulator/device/paymentSheet');
  vi.spyOn(paymentSheet, 'ask').mockImplementation(() => ask());
  const [store, economy, dialogs] = [
    app.get(ScreenStoreTypes.Store),
    app.get(DomainStoreTypes.Economy),
    app.get(ScreenStoreTypes.Dialog),
  ];
  /** Presses the price of a package. Nobody draws dialogs here, so that none is answered. */
  const press = (id: string) => store.onBuyButtonPressed(economy.getPackageModel(id)!, 'test', true);
  /** What the player reads, and closes. */
  const read = async () => {
    const texts: (string | undefined)[] = [];
    for (let open; (open = dialogs.dialogsOnScreen.find(({ isDismissed }) => !isDismissed));) {
      const { title, message } = (open.render() as ReactElement<{ title?: string; message?: string }>).props;
      if (title) texts.push(message ?? title);
      void open.dismiss();
      await pass(5000);
    }
    return texts;
  };
  /** Pays with what somebody else has yet to approve. Answers what the player reads, and what approves it. */
  const payPending = async (id: string) => {
    const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
    simulatedDevice.change({ payments: 'pending' });
    void press(id);
    await pass(5000);
    return { texts: await read(), approve: () => simulatedDevice.change({ payments: 'accepted' }) };
  };
  return { ...stores, store, economy, dialogs, payPending, press, read };
}
const sold = () => requests().filter(({ title }) => title === kOrders);
/** The status of each answer to an order. */
const answers = () => phone.server.world.entries.flatMap(({ title, status }) => (title === kOrders ? [status] : []));

describe('money', () => {
  it('buys once, however often the price is pressed', async () => {
    const { economy, press } = await play();
    const presses = [press(kCoins), press(kCoins)];
    await pass(5000);
    expect([await Promise.all(presses), economy.coinBalance, sold().length]).toEqual([[true, true], 1550, 1]);
  });

  it('stays where it is when the player changes their mind, and nobody complains', async () => {
    const { economy, dialogs, press } = await play();
    ask.mockResolvedValue(false);
    const purchase = press(kCoins);
    await pass(5000);
    expect([await purchase, economy.coinBalance, sold().length]).toEqual([false, 1250, 0]);
    expect(dialogs.dialogsOnScreen.filter(({ isDismissed }) => !isDismissed).length).toBeLessThan(2);
  });

  it('that the platform declines leaves the player in the store, to pay in another way', async () => {
    const { app, dialogs, press } = await play();
    const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
    simulatedDevice.change({ payments: 'declined' });
    const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');
    const purchase = press(kCoins);
    await pass(5000);
    const notice = dialogs.dialogsOnScreen.filter(({ isDismissed }) => !isDismissed);
    expect([await purchase, notice.length]).toEqual([false, 1]);
    void notice[0]!.dismiss();
    await pass(5000);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('that a parent approves later brings its goods as soon as the player is back, and is not asked for twice', async () => {
    const { dialogs, economy, press } = await play();
    const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
    simulatedDevice.change({ payments: 'pending' });
    for (const _ of [1, 2]) {
      const purchase = press(kCoins);
      await pass(5000);
      const [notice] = dialogs.dialogsOnScreen.filter(({ isDismissed }) => !isDismissed);
      expect([await purchase, (notice!.render() as ReactElement<{ title: string }>).props.title]).toEqual([
        false,
        'Almost yours',
      ]);
      void notice!.dismiss();
      await pass(5000);
    }
    expect(ask).toHaveBeenCalledTimes(1);
    simulatedDevice.change({ foreground: false });
    simulatedDevice.change({ payments: 'accepted' });
    await pass(5000);
    expect(economy.coinBalance).toBe(1250);
    simulatedDevice.change({ foreground: true });
    await pass(5000);
    expect([economy.coinBalance, sold().length]).toEqual([1550, 1]);
  });

  it('that was paid is handed in until the server has answered, and pays once', async () => {
    const { press } = await play();
    turn('Economy', 'Purchases', 'are paid, but never confirmed');
    const purchase = press(kCoins);
    await pass(5000);
    expect(await purchase).toBe(false);
    killApp();
    turn('Economy', 'Purchases', 'are paid');
    const later = await play();
    await pass(5000);
    expect(later.economy.coinBalance).toBe(1550);
    const count = sold().length;
    killApp();
    await play();
    expect(sold()).toHaveLength(count);
  });

  it('that was paid brings its goods within a minute, without a new start and once, when the server recovers', async () => {
    const { economy, press, app } = await play();
    turn('Economy', 'Purchases', 'are paid, but never confirmed');
    disturb({ route: 'POST hubix/coin_transactions', status: 503, times: 6 });
    const purchase = press(kCoins);
    await pass(5000);
    expect([await purchase, economy.coinBalance]).toEqual([false, 1250]);
    turn('Economy', 'Purchases', 'are paid');
    await pass(55_000);
    const bridge = app.native.RNPaymentsBridge as RNPaymentsBridge;
    expect([economy.coinBalance, await bridge.fetchOpenPayments()]).toEqual([1550, []]);
  });

  it('that was paid is handed in again where the answer cannot be read', async () => {
    const { app, economy, press, read } = await play();
    ask.mockImplementation(async () => {
      const cutShort = { status: 200, headers: {}, data: '{"coin_bal' };
      vi.spyOn(app.get(ServiceTypes.Pyxo), 'post').mockResolvedValueOnce(cutShort);
      return true;
    });
    const purchase = press(kCoins);
    await pass(5000);
    expect([await purchase, await read()]).toEqual([false, [expect.stringContaining('yours soon')]]);
    await pass(kMinuteInMillis);
    expect([economy.coinBalance, answers()]).toEqual([1550, [200]]);
  });

  it('that was paid and failed costs nothing more when the player tries again, also after a refusal', async () => {
    const { economy, press } = await play();
    const buy = async () => {
      const purchase = press(kCoins);
      await pass(8000);
      return [await purchase, economy.coinBalance, ask.mock.calls.length];
    };
    disturb({ route: kOrders, status: 503, times: 4 });
    expect(await buy()).toEqual([false, 1250, 1]);
    expect(await buy()).toEqual([true, 1550, 1]);
    disturb({ route: kOrders, status: 422, times: 2 });
    expect(await buy()).toEqual([false, 1550, 2]);
    expect(await buy()).toEqual([true, 1850, 2]);
  });

  it('belongs to whoever has paid', async () => {
    const { press, loginStore, signIn } = await play();
    turn('Economy', 'Purchases', 'are paid, but never confirmed');
    void press(kCoins);
    await pass(5000);
    turn('Economy', 'Purchases', 'are paid');
    const before = sold().length;
    void loginStore.attemptLogout();
    await pass(5000);
    signIn('Greta').catch(() => {});
    await pass(10_000);
    expect(sold()).toHaveLength(before);
  });
});

it('sells as soon as the platform has told the prices, though its first answer is a failure', async () => {
  const { app, economy } = await play();
  const bridge = app.native.RNPaymentsBridge as RNPaymentsBridge;
  vi.spyOn(bridge, 'fetchPrices').mockRejectedValueOnce(new Error('The shop is closed'));
  const pack = economy.getPackageModel(kCoins)!;
  economy.updatePackageProperties(kCoins, { localizedCost: undefined });
  economy.updatePackage({ package_identifier: 'new', mtx_identifier: 'no_ads_month' });
  await pass(5000);
  expect(pack.localizedCost).toBe('$0.99');
});

describe('a paid order that the server refuses', () => {
  const passing = [401, 403, 408, 421, 425, 429];
  const lasting = [400, 404, 409, 422, 426];

  it.each([...passing, ...lasting])('with %i costs nothing more, and is never called unpaid', async status => {
    const { economy, press, read } = await play();
    for (const times of [1, 2]) {
      const coins = economy.coinBalance;
      disturb({ route: kOrders, status, times });
      const purchase = press(kCoins);
      await pass(5000);
      const isSoon = passing.includes(status);
      const isBought = !isSoon && times === 1;
      expect([await purchase, await read()]).toEqual([
        isBought,
        isBought ? [] : [isSoon ? expect.stringContaining('yours soon') : expect.stringContaining('talk to us')],
      ]);
      if (!isBought && !isSoon) void press(kCoins);
      await pass(kMinuteInMillis);
      expect([economy.coinBalance, ask.mock.calls.length]).toEqual([coins + 300, times]);
      await read();
    }
  });

  it.each([403, 429])(
    'with %i each time leads to somebody who helps, and brings its goods once it can',
    async status => {
      const { economy, press, read } = await play();
      disturb({ route: kOrders, status, times: 999 });
      const buy = async () => {
        void press(kCoins);
        await pass(10_000);
        return read();
      };
      expect(await buy()).toEqual([expect.stringContaining('yours soon')]);
      await pass(3 * kMinuteInMillis);
      expect(await read()).toEqual([expect.stringContaining('talk to us')]);
      expect(await buy()).toEqual([expect.stringContaining('talk to us')]);
      await pass(3 * kMinuteInMillis);
      expect(await read()).toEqual([]);
      mend();
      await pass(kMinuteInMillis);
      expect([economy.coinBalance, ask.mock.calls.length]).toEqual([1550, 1]);
    },
  );

  it('for ever stays open, is tried again at each start, and the player hears of it once', async () => {
    const { press, read } = await play();
    disturb({ route: kOrders, status: 422, times: 99 });
    for (let count = 0; count < 3; count += 1) {
      void press(kCoins);
      await pass(5000);
      expect(await read()).toEqual([expect.stringContaining('talk to us')]);
    }
    killApp();
    const later = await play();
    await pass(kMinuteInMillis);
    expect(await later.read()).toEqual([]);
    killApp();
    mend();
    const { economy } = await play();
    await pass(kMinuteInMillis);
    expect([economy.coinBalance, ask.mock.calls.length]).toEqual([1550, 1]);
  });

  it('that nobody has pressed for is told of once, too', async () => {
    const { payPending } = await play();
    const { approve, texts } = await payPending(kCoins);
    expect(texts).toEqual([expect.stringContaining('approved')]);
    approve();
    disturb({ route: kOrders, status: 422, times: 99 });
    for (const told of [[expect.stringContaining('talk to us')], []]) {
      killApp();
      const { read } = await play();
      await pass(kMinuteInMillis);
      expect(await read()).toEqual(told);
    }
  });
});

it.each([
  ['once its goods are there', 2, 1550],
  ['twice, where a press on its price has told so', 99, 1250],
])('a payment that was refused at first is not called open %s', async (_when, times, coins) => {
  const { app, economy, payPending, press, read, setForeground } = await play();
  const waiting: (() => unknown)[] = [];
  vi.spyOn(app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockImplementation(({ show }) => waiting.push(show));
  const { approve } = await payPending(kCoins);
  setForeground(false);
  approve();
  disturb({ route: kOrders, status: 422, times });
  setForeground(true);
  await pass(20_000);
  void press(kCoins);
  await pass(20_000);
  await read();
  expect([economy.coinBalance, waiting.length, await waiting[0]?.()]).toEqual([coins, 1, false]);
});

describe('money that was paid', () => {
  const kMidnight = Date.parse('2026-06-11T00:00:00Z');

  it('at 23:59 buys once where the phone sleeps over midnight', async () => {
    vi.useFakeTimers({ now: kMidnight - kMinuteInMillis });
    const { economy, network, press, read } = await play();
    network.tellsTime = true;
    vi.setSystemTime(kMidnight - 1000);
    ask.mockImplementation(async () => {
      network.setOnline(false);
      return true;
    });
    const purchase = press(kCoins);
    await pass(100);
    vi.setSystemTime(kMidnight + 9 * kHourInMillis);
    network.setOnline(true);
    await pass(10_000);
    // The first try got lost: the same order is sent once more before a new one.
    expect([await purchase, economy.coinBalance, answers(), await read()]).toEqual([true, 1550, [400, 400, 200], []]);
  });

  it('comes when a parent has approved it, also where the date of the device was changed meanwhile', async () => {
    const { economy, network, payPending, setForeground } = await play();
    network.tellsTime = true;
    const { approve } = await payPending(kCoins);
    setForeground(false);
    approve();
    vi.setSystemTime(Date.now() + kDayInMillis);
    phone.server.world.clockOffset -= kDayInMillis;
    setForeground(true);
    await pass(10_000);
    expect([economy.coinBalance, answers()]).toEqual([1550, [400, 200]]);
  });

  it.each([0, 3 * kSecondInMillis])('brings the package as it is now, on a line slower by %i ms, too', async delay => {
    const { economy, network, press, read } = await play();
    Object.assign(packages.now.get(kCoins)!, { contents: { coin_product: 400 }, updatedAt: Date.now() });
    network.delay = delay;
    const purchase = press(kCoins);
    await pass(5000 + 10 * delay);
    expect([await purchase, economy.coinBalance, answers(), await read()]).toEqual([true, 1650, [422, 200], []]);
  });

  it('brings its goods also when the shop has forgotten them, and another player was here meanwhile', async () => {
    const { press } = await play();
    disturb({ route: kOrders, status: 503, times: 99 });
    void press(kCoins);
    await pass(5000);
    killApp();
    turn('Economy', 'Package', { name: kCoins, fields: { Offered: false } });
    const { app, economy, loginStore, signIn } = await play();
    void loginStore.attemptLogout();
    await pass(10_000);
    mend();
    signIn('Greta').catch(() => {});
    await pass(kMinuteInMillis);
    expect(answers()).not.toContain(200);
    void loginStore.attemptLogout();
    await pass(10_000);
    signIn('Maya').catch(() => {});
    await pass(kMinuteInMillis);
    expect([economy.coinBalance, await (app.native.RNPaymentsBridge as RNPaymentsBridge).fetchOpenPayments()]).toEqual([
      1550,
      [],
    ]);
  });
});
