/*
 * Books the points that a word brought and answers with the balances of the goods named. Form,
 * amounts and time are checked before the first point is added, so one bad amount refuses the
 * whole request.
 */
import { isObject } from '@/core/utils/isObject';
import { signedIn } from '../accounts';
import { isRunning } from '../challenges/challenges';
import type { Player } from '../players';
import { refuse } from '../service';
import { addPoints, balancesOf, isNewKey, minigameChallenge } from './balances';
import { kMostPoints, kResourceEvent, minigames } from './plannedMinigames';

/**
 * With 3 points at most on a tile, 21 of one kind is the most that passes without is_debug.
 */
const kMostTiles = 7;

/**
 * Zero passes; negative numbers, fractions and numbers sent as text do not.
 */
const isPossible = ([id, count]: readonly [string, unknown]): boolean =>
  minigames.some(({ points }) => points === id) && Number.isSafeInteger(count) && Number(count) >= 0;
/** No word lays more tiles. Developers may ask for any number. */
const isLikely = ([, count]: readonly [string, unknown]): boolean => Number(count) <= kMostTiles * kMostPoints;

function book(
  player: Player,
  body: Partial<Record<'resource_challenge_id' | 'doobers' | 'key' | 'is_debug', unknown>> = {},
) {
  const { doobers, is_debug, key, resource_challenge_id } = body;
  if (resource_challenge_id !== kResourceEvent || !isObject(doobers) || typeof key !== 'string') {
    return refuse(400, { message: 'Name the event, the points and a key' });
  }
  const points = Object.entries(doobers);
  if (!points.every(isPossible) || (!is_debug && !points.every(isLikely)))
    return refuse(422, { message: 'No word brings that' });
  if (!isRunning(minigameChallenge(kResourceEvent))) return refuse(410, { message: 'The event is over' });
  // A key that came before adds nothing, yet the balances are still sent, so a repeated request
  // does not count twice.
  if (isNewKey(player, key)) for (const [id, count] of points) addPoints(player, id, Number(count));
  return balancesOf(player, Object.keys(doobers));
}

export const pointRoutes = {
  'POST hubix/minigames/points': signedIn((player, { body }) => book(player, body)),
};
