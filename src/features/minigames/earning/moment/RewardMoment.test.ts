/*
 * Runs whole reward moments against an in-memory player and checks what the meter shows at the end
 * and when `close` comes. The cases cover a word with and without a full meter, taps at different
 * stages, a goal that is no longer reached, and the tooltip for a player who has enough. `begin`
 * builds and starts the moment; the tests then let time pass.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { setFlips } from '@simulator/server/minigames/balances';
import { kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { playerCalled } from '@simulator/server/players';
import { phone } from '../../../../../tools/test/player';
import { pass } from '../../../../../tools/test/playInMemory';
import { play } from '../../../../../tools/test/players';
import type { RewardMomentProps } from './RewardMoment';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * Their points add up to the 6 of `eventPointsEarned`; the moment counts the tiles, so the two
 * have to agree.
 */
const tiles = [1, 2, 3].map(id => ({
  id,
  letter: 65,
  points: id,
  rect: { left: id / 10, bottom: 0.5, width: 0.06, height: 0.03 },
}));
const usual: RewardMomentProps = {
  challengeId: kReefHunt,
  drawnTiles: tiles,
  eventPointsCurrent: 10,
  eventPointsEarned: 6,
  resourcesCurrent: 3,
  resourcesRate: 5,
};
/**
 * 16 and 6 make 22, which passes a goal of 20 and leaves 2; 3 flips and 5 more make 8.
 */
const full = { ...usual, eventPointsCurrent: 16, resourcesEarned: 5 };

async function begin(props: RewardMomentProps) {
  const game = await play();
  const { RewardMoment } = await import('./RewardMoment');
  let closedAfter: number | undefined;
  const begun = Date.now();
  // Keeps the time of the first close, whatever calls follow.
  const moment = new RewardMoment(props, () => (closedAfter ??= Date.now() - begun));
  const shown = () => [moment.shownPoints, moment.shownResources];
  moment.begin();
  return { ...game, moment, shown, closedAfter: () => closedAfter };
}

// Without flips the third shell starts at 200 and lands at 1400, the meter waits 800 and slides
// out in 200: 2400. With them, 160 until the meter swells and 1020 until the count come in
// between, so 3580 at the latest.
it.each([
  ['without a full meter', usual, [16, 3], 2400],
  ['with one', full, [2, 8], 3700],
])('holds the board no longer than it may %s', async (_when, props, end, time) => {
  const { closedAfter, shown } = await begin(props);
  await pass(time);
  expect([shown(), closedAfter()! > 0]).toEqual([end, true]);
});

it.each([
  ['while shells fly', 700, [2, 8]],
  ['while the flips swell', 1700, [2, 8]],
  ['after that', 2800, [2, 8]],
])('hurries when tapped %s, once', async (_when, time, end) => {
  const { closedAfter, moment, shown } = await begin(full);
  await pass(time);
  // The second tap, 100 ms later, must not change the outcome.
  moment.skip();
  await pass(100);
  moment.skip();
  await pass(2600);
  expect([shown(), closedAfter()! < 3700]).toEqual([end, true]);
});

it('ends although the meter has grown meanwhile', async () => {
  // 2 and 6 make 8, short of the goal, so the last landing has to set off the flips.
  const { closedAfter, shown } = await begin({ ...full, eventPointsCurrent: 2 });
  await pass(5 * kSecondInMillis);
  expect([shown(), closedAfter()! > 0]).toEqual([[8, 8], true]);
});

it('explains once why shells stay where they are, and goes on after that', async () => {
  setFlips(playerCalled('Maya')!, kShorePairs, 5);
  const { app, closedAfter, moment } = await begin({ ...usual, challengeId: kShorePairs, resourcesCurrent: 5 });
  expect(moment.isCapped).toBe(true);
  let dismiss: (() => void) | undefined;
  app
    .get(ServiceTypes.EventEmitter)
    .addListener<string>(AppEvents.ShowMinigameEventsGameboardMeterTooltip, (tip: { onDismiss: () => void }) => {
      dismiss = tip.onDismiss;
    });
  // Nobody has dismissed the tooltip yet, so even after ten seconds the moment is open and the
  // hint is not marked as seen.
  await pass(10 * kSecondInMillis);
  expect([closedAfter(), app.get(DomainStoreTypes.MinigameEvents).hasSeenGameboardCapFTUETwo()]).toEqual([
    undefined,
    false,
  ]);
  dismiss!();
  await pass(2 * kSecondInMillis);
  expect(closedAfter()).toBeGreaterThan(0);
  expect(app.get(DomainStoreTypes.MinigameEvents).hasSeenGameboardCapFTUETwo()).toBe(true);
});
