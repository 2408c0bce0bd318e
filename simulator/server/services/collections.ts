/*
 * Serves the players' collections: which have changed, their records, unlocking, exchanging and
 * expiring, along with the rates and pictures. Unlocking and exchanging pass through
 * `answerByFate`, so the panel can have them refused or their answers lost; expiring does not. The
 * app counts time in seconds and the collections in milliseconds, so a `last_updated` of 90 is
 * read as 90,000, and a missing one as 0. The switches for coins and for giving act on the player
 * in `collector`.
 */
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { signedIn } from '../accounts';
import {
  breakOne,
  coinsOf,
  collectionRecords,
  endOrbitIn,
  exchange,
  expire,
  giveAllButOne,
  idsChangedSince,
  isOneBroken,
  setCoins,
  unlock,
} from '../collections/collections';
import { exchangeRates } from '../collections/exchangeRates';
import { playerCalled, type Player } from '../players';
import { action, choice, memory, refuse, service, toggle } from '../service';
import { serveInScale } from './pictures';

const collectors = ['Maya', 'Greta', 'Kofi'] as const;
const collector = memory<(typeof collectors)[number]>(() => 'Maya');
/**
 * Each name in `collectors` must belong to a player, or the switches fail.
 */
const chosen = (): Player => playerCalled(collector.now)!;

/**
 * Must stay in rising order: the panel shows the last one that does not exceed the player's coins,
 * so 75 coins show as '60'.
 */
const kCoins = ['0', '34', '60', '200'] as const;

/** What becomes of the next thing that is unlocked or exchanged. */
const fates = ['is given', 'is given, but never confirmed', 'is refused'] as const;
const fate = memory<(typeof fates)[number]>(() => 'is given');

/** Also of coins that are exchanged. */
function answerByFate(act: () => unknown) {
  // Comes before `act`, so a refusal leaves the player's things as they were.
  if (fate.now === 'is refused') return refuse(422, { message: 'Nothing is given now' });
  // Also runs when the answer is to get lost: the thing is given, yet the app gets a 504. Asking
  // again then meets a collection that has already changed.
  const answer = act();
  return fate.now === 'is given' ? answer : refuse(504, { message: 'The answer got lost' });
}

export default service({
  title: 'Collections',
  routes: {
    'GET hubix/collections/ids': signedIn((player, { query }) => ({
      collection_ids: idsChangedSince(player, Number(query.last_updated ?? 0) * kSecondInMillis),
    })),
    'GET hubix/users/collections': signedIn((player, { query }) =>
      collectionRecords(player, (query.collection_ids ?? '').split(',')),
    ),
    'POST hubix/collections/unlock': signedIn((player, { body }) =>
      answerByFate(() => unlock(player, body?.collection_id, String(body?.product_identifier))),
    ),
    'POST hubix/collections/exchange': signedIn((player, { body }) =>
      answerByFate(() => exchange(player, body?.collection_id, String(body?.reward_type))),
    ),
    'POST hubix/collections/expire': signedIn((player, { body }) => expire(player, body?.collection_id)),
    'GET collections/rates': () => exchangeRates,
    'GET collections/pictures/:collection/:file': ({ params: { collection = '', file = '' } }) =>
      serveInScale(file, `collection_${collection}_`),
  },
  switches: {
    Player: choice(
      collectors,
      () => collector.now,
      name => (collector.now = name),
    ),
    'Coins of Orbit': choice(
      kCoins,
      () => kCoins.findLast(count => Number(count) <= coinsOf(chosen())) ?? kCoins[0],
      count => setCoins(chosen(), Number(count)),
    ),
    'Give all of Orbit but one': action(() => giveAllButOne(chosen())),
    'Orbit ends in ten seconds': action(() => endOrbitIn(10 * kSecondInMillis)),
    'One lacks its prize': toggle(isOneBroken, breakOne),
    'What is unlocked': choice(
      fates,
      () => fate.now,
      next => (fate.now = next),
    ),
  },
});
