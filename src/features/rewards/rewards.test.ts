import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { disturb, phone } from '../../../tools/test/player';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { play as playGame } from '../../../tools/test/players';

phone.addFeatures('stickers');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** The app with a player at home, and all that opens boxes. */
async function play(name = 'Maya') {
  const stores = await playGame(name);
  const { BoxFlow, BoxPage } = await import('./boxes/BoxFlow');
  const economy = stores.app.get(DomainStoreTypes.Economy);
  const boxStore = stores.app.get(DomainStoreTypes.MysteryBox);
  const open = (onNothing = vi.fn()) => {
    const flow = new BoxFlow({ mysteryBoxes: boxStore.unclaimedMysteryBoxes }, onNothing);
    return { flow, claimed: flow.start(), onNothing };
  };
  const boxes = stores.app.get(ScreenStoreTypes.MysteryBox);
  return { ...stores, economy, boxStore, boxes, open, BoxPage };
}

const give = () => turn('Mystery boxes', 'Give it', null);
const coinsIn = (rewards: readonly { productIdentifier: string; grantedCount: number }[]) =>
  rewards.find(({ productIdentifier }) => productIdentifier === 'mystery_box_coin')?.grantedCount;

describe('a box', () => {
  it('pays once what its rewards say, on whichever page the answer comes', async () => {
    const { economy, boxStore, open, BoxPage } = await play();
    give();
    await pass(1000);
    const before = economy.coinBalance;
    const { flow, claimed } = open();
    flow.advance();
    expect([flow.page, flow.rewards]).toEqual([BoxPage.Loader, undefined]);
    await pass(1000);
    await claimed;
    expect(flow.page).toBe(BoxPage.Grid);
    expect(flow.rewards!.coinBalanceBefore).toBe(before);
    expect(economy.coinBalance).toBe(before + coinsIn(flow.rewards!.normalRewards)!);
    expect(boxStore.unclaimedMysteryBoxes).toEqual([]);
    // The animation of the first page ends late.
    flow.advance(BoxPage.Box);
    expect(flow.page).toBe(BoxPage.Grid);
    flow.skipAll();
    flow.advance();
    expect(flow.isAtEnd).toBe(true);
  });

  it('opens before the player’s eyes also where its first answer gets lost', async () => {
    const { open } = await play();
    give();
    await pass(1000);
    disturb({ route: 'POST hubix/inventory_items/claim', status: 0, isDone: true });
    const { flow, onNothing } = open();
    await pass(3000);
    expect([onNothing.mock.calls.length, coinsIn(flow.rewards!.normalRewards)]).toEqual([0, expect.any(Number)]);
  });

  it('stays where the claim is refused, and until the player has seen what was in it', async () => {
    const { BoxPage, economy, boxStore, open } = await play();
    give();
    await pass(1000);
    turn('Mystery boxes', 'A claim', 'is refused');
    const refused = open();
    await pass(2000);
    expect(refused.onNothing).toHaveBeenCalledExactlyOnceWith(true);
    expect(boxStore.unclaimedMysteryBoxes).toHaveLength(1);

    const before = economy.coinBalance;
    turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
    const lost = open();
    await pass(20_000);
    expect(lost.onNothing).toHaveBeenCalledExactlyOnceWith(true);
    expect([boxStore.unclaimedMysteryBoxes.length, economy.coinBalance > before]).toEqual([1, true]);

    disturb({ route: 'POST hubix/inventory_items/claim', status: 429, times: 2 });
    open();
    await pass(2000);
    expect(boxStore.unclaimedMysteryBoxes).toHaveLength(1);

    disturb({ route: 'POST hubix/inventory_items/claim', status: 0, isDone: true });
    disturb({ route: 'POST hubix/inventory_items/claim', status: 404, times: 2 });
    open();
    await pass(5000);
    expect(boxStore.unclaimedMysteryBoxes).toHaveLength(1);

    // The app is closed before the answer has shown.
    const paid = economy.coinBalance;
    turn('Mystery boxes', 'A claim', 'is paid');
    open();
    await pass(1000);
    killApp();
    const next = await play();
    expect(next.boxStore.unclaimedMysteryBoxes).toHaveLength(1);
    const { flow } = next.open();
    await pass(1000);
    flow.advance();
    await pass(1000);
    expect([flow.rewards!.normalRewards.length > 0, flow.page]).toEqual([true, BoxPage.Grid]);
    expect([next.boxStore.unclaimedMysteryBoxes.length, next.economy.coinBalance]).toEqual([0, paid]);
  });

  it('flies in once, also after a new start, and never to the next player', async () => {
    const first = await play();
    give();
    await pass(1000);
    const [box] = first.boxStore.unclaimedMysteryBoxes;
    expect([box?.isAcknowledged, box?.contextualData?.title]).toEqual([false, 'You earned it!']);
    first.boxStore.markMysteryBoxAsAcknowledged(box!.id);
    await pass(1000);
    killApp();

    const second = await play();
    expect(second.boxStore.unclaimedMysteryBoxes.map(({ isAcknowledged }) => isAcknowledged)).toEqual([true]);
    void second.loginStore.attemptLogout();
    await pass(5000);
    expect([second.boxStore.unclaimedMysteryBoxes.length, second.boxStore.marks.size]).toEqual([0, 0]);
  });

  it('comes into view once the player has seen the day of the calendar that has brought it', async () => {
    const { app } = await play();
    const calendar = app.get(ScreenStoreTypes.DailyLoginBonus);
    const queue = vi.spyOn(app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockReturnValue();
    calendar.isCollectionSequenceInProgress = true;
    give();
    await pass(1000);
    expect(queue).not.toHaveBeenCalled();
    calendar.isCollectionSequenceInProgress = false;
    await pass(0);
    expect(queue).toHaveBeenCalledOnce();
  });

  it('opens alone: a second one is told so, and waits', async () => {
    const { boxStore, boxes } = await play();
    turn('Mystery boxes', 'Give three', null);
    await pass(1000);
    const [one, other] = boxStore.unclaimedMysteryBoxes;
    const answers = Promise.all([boxes.claim(one!), boxes.claim(other!), boxes.claimList([])]);
    await pass(10);
    expect(await answers).toEqual([true, false, false]);
  });
});

it('shows at once what came in no box', async () => {
  await play();
  const { BoxFlow, BoxPage } = await import('./boxes/BoxFlow');
  const { sampleRewards } = await import('./boxes/sampleRewards');
  const pageOf = (assetName?: string) => new BoxFlow({ rewardsData: sampleRewards(), assetName }, vi.fn()).page;
  expect([pageOf(), pageOf('mystery_box_gold_06')]).toEqual([BoxPage.Grid, BoxPage.Box]);
});

it('says what a box may hold, and sorts what it held', async () => {
  const { boxStore, economy } = await play();
  const preview = boxStore.getMysteryBoxPreviewRewards('lrm3_mystery_box_gold_06');
  expect(preview?.[0]).toEqual({ name: 'coin', min: 50, max: 200 });
  expect(boxStore.getMysteryBoxPreviewRewards('no_box')).toBeNull();

  const { MysteryBoxUtils } = await import('./boxes/MysteryBoxUtils');
  const texts = [
    ['coin', 0, 10],
    ['tiles', 2, 2],
    ['powerup', 1, 3],
  ] as const;
  expect(texts.map(item => MysteryBoxUtils.getTextForPreviewItemType(item[0], item[1], item[2]))).toEqual([
    'Up to 10 coins',
    '2 paint pots for tiles',
    '1 to 3 power-ups',
  ]);
  const products = ['heat_map_product', 'tileset_coral', 'heat_map_product', 'profile_frame_oak'].map(id => ({
    product_identifier: id,
    quantity: 2,
  }));
  const rewards = MysteryBoxUtils.convertToMysteryBoxRewardsDataFromProducts(products);
  const told = [rewards.normalRewards, rewards.specialRewards].map(list =>
    list.map(({ productIdentifier, grantedCount }) => [productIdentifier, grantedCount]),
  );
  expect(told).toEqual([[['heat_map_product', 4]], [['tileset_coral', 2]]]);
  expect(economy.productMap.has('heat_map_product')).toBe(true);
});

it('tells what each kind of reward is good for', async () => {
  await play();
  const { rewardDescription } = await import('./summary/rewardDescription');
  const kinds = [
    'heat_map_product',
    'sticker_gg',
    'mystery_box_doober',
    'personal_points_doober_coin_product',
    'no_such',
  ];
  expect(kinds.map(rewardDescription)).toEqual([
    'Shows where the good places are.',
    'Sticker “Good game”: send it in a chat or with a word.',
    'Points for the event',
    'Points for your own goals.',
    '',
  ]);

  const { explainReward } = await import('./summary/explainReward');
  const summed = {
    tileset_iris: 100,
    tileset_leaf: 20,
    profile_frame_bloom: 1,
    lrm3_mystery_box_silver_05: 1,
    no_such: 1,
  };
  expect(Object.entries(summed).map(([id, count]) => explainReward(id, count))).toEqual([
    'Tile style “Iris”: yours to play with',
    expect.stringContaining('Leaf paint'),
    'Profile frame “In bloom”',
    'A mystery box: open it to see what is inside.',
    'A reward',
  ]);
});
