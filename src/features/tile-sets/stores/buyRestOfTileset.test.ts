import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { disturb, phone, requests } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

vi.mock('../dialogs/CustomTilesCompletionDialog', () => ({ CustomTilesCompletionDialog: () => null }));

type Fate = 'paid' | 'paid, and never confirmed' | 'refused' | 'cut off';
const kPay = 'POST hubix/coin_transactions';
const fates: Readonly<Record<Fate, () => unknown>> = {
  paid: () => undefined,
  'paid, and never confirmed': () => turn('Economy', 'Purchases', 'are paid, but never confirmed'),
  refused: () => disturb({ route: kPay, status: 422 }),
  'cut off': () => disturb({ route: kPay, status: 0, times: 9 }),
};

type Props = {
  readonly price?: number;
  readonly onConfirm?: () => void;
  readonly wasRefused?: boolean;
  readonly customTileId?: string;
};

it.each([
  ['paid', true, undefined],
  ['paid, and never confirmed', true, undefined],
  ['refused', false, true],
  ['cut off', false, false],
] as const)(
  'sells the rest of a set once, and says what became of the coins: %s',
  async (fate, isOwned, wasRefused) => {
    const { app, signIn } = await playInMemory();
    void signIn('Maya');
    await pass(5000);
    const [economy, tiles] = [app.get(DomainStoreTypes.Economy), app.get(DomainStoreTypes.CustomTiles)];
    const before = economy.coinBalance;
    const price = tiles.getTopOffPriceForTileset('tileset_iris');
    const show = vi.spyOn(app.get(ScreenStoreTypes.Dialog), 'show');
    const shown = () => show.mock.calls.map(([draw]) => (draw() as ReactElement<Props>).props);
    fates[fate]();
    const inventory = app.get(ScreenStoreTypes.CustomTilesInventory);
    for (const _tap of [1, 2]) void inventory.promptDesperateBuyForTileset('tileset_iris');
    await pass(kMinuteInMillis);
    const [question, ...others] = shown();
    expect([question?.price, others]).toEqual([price, []]);
    question!.onConfirm!();
    void show.mock.results[0]!.value.dismiss();
    await pass(kMinuteInMillis);
    expect(shown().find(props => 'wasRefused' in props)?.wasRefused).toBe(wasRefused);
    // The party for it comes at once, wherever the player is, and once.
    expect(shown().filter(({ customTileId }) => customTileId === 'tileset_iris')).toHaveLength(isOwned ? 1 : 0);
    expect([tiles.isTilesetOwned('tileset_iris'), before - economy.coinBalance]).toEqual([
      isOwned,
      isOwned ? price : 0,
    ]);
    const orders = requests().flatMap(({ title, body }) => (title === kPay ? [JSON.stringify(body)] : []));
    if (fate !== 'cut off') expect(new Set(orders).size).toBe(1);
  },
);
