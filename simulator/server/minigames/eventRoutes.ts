/*
 * Sells full meters for coins and turns points into flips, for players who are signed in. A
 * purchase goes through sellAndAnswer, where meterFate can refuse it beforehand or drop its answer
 * afterwards; in between, sellMeter checks the event, its time and the purse before it changes a
 * balance. Points are kept by product id and flips by event id, so events with the same points
 * share one meter.
 */
import { signedIn } from '../accounts';
import { isRunning } from '../challenges/challenges';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { memory, refuse } from '../service';
import { addPoints, flipsOf, minigameChallenge, setFlips, setPoints } from './balances';
import { kFlipsPerMeter, kMeterPrice, kResourceEvent, minigames } from './plannedMinigames';

type Body = { challenge_id?: unknown; resource_challenge_id?: unknown } | undefined;

/** What becomes of those who buy a meter. */
export const meterFates = ['Is filled', 'Is refused', 'Is filled, the answer gets lost'] as const;
export const meterFate = memory<(typeof meterFates)[number]>(() => 'Is filled');

/** The price is the same however full the meter is, and the meter is empty afterwards. */
function sellMeter(player: Player, { challenge_id, resource_challenge_id }: Body = {}) {
  const event = minigames.find(({ id }) => id === challenge_id);
  if (!event || resource_challenge_id !== kResourceEvent) return refuse(404, { message: 'There is no such event' });
  if (!isRunning(minigameChallenge(event.id))) return refuse(410, { message: 'The event is over' });
  const purse = purseOf(player);
  if (purse.coins < kMeterPrice) return refuse(412, { message: 'There are too few coins' });
  // Each refusal comes before this line, so a refused purchase costs nothing. From 100 coins and 2
  // flips, the player goes to 40 coins, 7 flips and no points.
  purse.coins -= kMeterPrice;
  tellPurse(player);
  setPoints(player, event.points, 0);
  setFlips(player, event.id, flipsOf(player, event.id) + kFlipsPerMeter);
  return {
    coin_balance: purse.coins,
    inventory: { resources: { [event.flips]: flipsOf(player, event.id) }, doobers: { [event.points]: 0 } },
  };
}

/** Meters that were full already become flips. */
function rollOver(player: Player, { resource_challenge_id }: Body = {}) {
  if (resource_challenge_id !== kResourceEvent) return refuse(404, { message: 'There is no such event' });
  // Several events use reef shells, so the Set has each kind of points handled once. Adding zero
  // brings no new points and leaves the conversion to addPoints.
  for (const points of new Set(minigames.map(event => event.points))) addPoints(player, points, 0);
  return {};
}

function sellAndAnswer(player: Player, body: Body) {
  if (meterFate.now === 'Is refused') return refuse(422, { message: 'Nothing is sold now' });
  // The sale is made before its answer is dropped: with the third fate the coins are spent and the
  // flips booked, though the buyer sees a 504.
  const answer = sellMeter(player, body);
  return meterFate.now === 'Is filled' ? answer : refuse(504, { message: 'The answer got lost' });
}

export const eventRoutes = {
  'POST hubix/minigames/buy': signedIn((player, { body }) => sellAndAnswer(player, body)),
  'POST hubix/minigames/rollover': signedIn((player, { body }) => rollOver(player, body)),
};
