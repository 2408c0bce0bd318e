/*
 * Checks which sections a claim leads through, in which order, and how its goods are put together.
 * Claims are built by hand in the form of the economy's answer, given to a fresh RewardSections,
 * and then clicked through until it reports its end. No components are drawn: the tests read the
 * section names and the rewards directly.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import * as ids from '@/core/catalogue/productIds';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { ClaimAnswer } from '@/features/economy';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';
import type { RewardSections as Sections } from './RewardSections';

// Motion counts as allowed, whatever the surroundings say.
vi.mock('@/ui/animation/reducedMotion', () => ({ isMotionReduced: () => false }));
phone.addFeatures('personal-goals', 'season-pass', 'tile-sets', 'profile-frames', 'stickers');

/** Imported anew with each app that plays. */
let RewardSections: typeof Sections;

// The order matters: the app is reset and played first, and the class is imported after that, so
// that it belongs to the app of this test.
beforeEach(async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  await play();
  ({ RewardSections } = await import('./RewardSections'));
});

/**
 * Levels count from 0 here but from 1 in claimAllTiersFromTo, so levels 10 to 12 go with [11, 13].
 */
type Level = readonly [level: number, track: 'free' | 'vip', contents: Readonly<Record<string, number | string>>];

const claimOf = (...levels: readonly Level[]): ClaimAnswer =>
  Object.fromEntries(
    levels.map(([level, track, contents], id) => [
      String(id),
      [{ data: { level, vip: track === 'vip', package_identifier: `level ${level}` }, package: contents }],
    ]),
  );

/**
 * The promise is awaited only after five seconds have been passed, so that what start waits for
 * can come.
 */
async function begin(sections: Sections): Promise<void> {
  const reading = sections.start();
  await pass(5 * kSecondInMillis);
  await reading;
}

/** Goes through everything that shows. */
async function readThrough(rewards: ClaimAnswer, more: Partial<ConstructorParameters<typeof RewardSections>[0]> = {}) {
  // The end is the loop's only way out. If start has already ended, nothing is seen.
  const onEnd = vi.fn();
  const sections = new RewardSections({ rewards, ...more }, onEnd);
  await begin(sections);
  const seen: string[] = [];
  while (onEnd.mock.calls.length === 0) {
    seen.push(sections.currentSection!);
    sections.advance(sections.currentSection!);
  }
  return { seen, onEnd, claimed: sections.rewards };
}

/**
 * The claimed_package entry is not a good of its own: a claim with nothing else shows nothing.
 */
const coins = { [ids.kMysteryBoxCoinProductId]: 60, claimed_package: 'Coins' };

it('has each kind of goods once, and the VIP side’s first', async () => {
  const { claimed, seen } = await readThrough(
    claimOf(
      [10, 'free', coins],
      [10, 'vip', { [ids.kStoreHindsightProductId]: 3 }],
      [11, 'free', { [ids.kStoreWordFinderProductId]: 2 }],
      [12, 'vip', coins],
    ),
    { claimAllTiersFromTo: [11, 13] },
  );
  // Coins come twice, 60 and 60, and make one entry of 120. It stands on the free side although
  // one half was VIP.
  expect(claimed!.goods.map(each => [each.productIdentifier, each.grantedCount, each.isVip])).toEqual([
    [ids.kStoreHindsightProductId, 3, true],
    [ids.kMysteryBoxCoinProductId, 120, false],
    [ids.kStoreWordFinderProductId, 2, false],
  ]);
  expect(seen).toEqual(['celebratoryMoment', 'mysteryBoxContents']);
});

it('begins with what can be worn when there is nothing else, the highest level first', async () => {
  const claim = claimOf(
    [11, 'vip', { profile_frame_tide: 1 }],
    [19, 'vip', { profile_frame_ember: 1 }],
    [3, 'vip', { sticker_splash: 1 }],
  );
  const { claimed, seen } = await readThrough(claim, { claimAllTiersFromTo: [4, 20] });
  // With no other goods, the celebration and the list are both left out.
  expect(seen).toEqual(['profileFrames', 'stickers']);
  expect(claimed!.profileFrameRewards.map(({ product }) => product.product_identifier)).toEqual([
    'profile_frame_ember',
    'profile_frame_tide',
  ]);
});

it('celebrates a whole tile style, and shows paint with the other goods', async () => {
  // An amount of 100 is a whole style and gets its own section after the goods; the 5 below stay
  // among the goods.
  const whole = await readThrough(claimOf([12, 'vip', { tileset_wave: 100 }], [13, 'free', coins]));
  expect(whole.seen).toEqual(['mysteryBoxContents', 'tileStyles']);
  const box = { mysteryBoxOpenAnimation: 'mystery_box_gold_06' };
  const paint = await readThrough(claimOf([12, 'vip', { tileset_coral: 5, ...coins }]), box);
  expect(paint.seen).toEqual(['mysteryBoxOpening', 'mysteryBoxContents']);
});

it('ends at once, and only once, when there is nothing to show', async () => {
  const { onEnd, seen } = await readThrough({});
  // The end is called by start itself, before any advance.
  expect([seen, onEnd.mock.calls.length]).toEqual([[], 1]);
  expect((await readThrough(claimOf([3, 'free', { claimed_package: 'Nothing' }]))).seen).toEqual([]);
});

it('listens to the section that shows alone', async () => {
  const onEnd = vi.fn();
  const sections = new RewardSections({ rewards: claimOf([1, 'free', coins]), claimAllTiersFromTo: [2, 3] }, onEnd);
  await begin(sections);
  // A tap, and then the end of the animation.
  sections.advance('celebratoryMoment');
  // Were the repeat not ignored, it would close the goods before anyone had seen them.
  sections.advance('celebratoryMoment');
  expect([sections.currentSection, onEnd.mock.calls.length]).toEqual(['mysteryBoxContents', 0]);
});
