/*
 * Checks that a record stored with a gap is completed at the next start. Each case names the
 * answers to spoil and a `look` that is true when the record is whole. The app starts once with
 * the gaps, ends, and starts again on the same storage after the answers are mended.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { killApp } from '../../tools/test/playInMemory';
import { phone } from '../../tools/test/player';
import { play } from '../../tools/test/players';
import type { TestApp } from '../../tools/test/TestPhone';
import { mendOutside, spoilOutside } from '../../tools/test/unkind/outside';

phone.addFeatures('stickers', 'profile-frames', 'tile-sets');

beforeEach(() => phone.reset());
afterAll(phone.server.close);

it.each([
  {
    what: 'the kinds of games',
    spoiled: [
      ['GET hubix/games', 'games', '[]', 'create_type'],
      ['GET hubix/games/show_multiple', '[]', 'id'],
    ],
    look: (app: TestApp) => app.get(DomainStoreTypes.Game).games.every(game => game.create_type !== ''),
  },
  {
    what: 'a collection’s prize',
    spoiled: [['GET hubix/users/collections', '901', 'capstone']],
    look: (app: TestApp) => app.get(DomainStoreTypes.Collections).getCollectionById('901') !== undefined,
  },
])('what answers left out is there after the next start: $what', async ({ spoiled, look }) => {
  // The first entry of each list is the request and the rest is the path to the field that goes
  // missing from its answer.
  spoilOutside(spoiled.map(([source = '', ...path]) => ({ source, path, kind: 'missing', isOfMany: false })));
  const unclear = await play();
  // Proves that the gap has reached the app; otherwise the last check would say nothing about
  // mending.
  expect(look(unclear.app)).toBe(false);
  killApp();
  mendOutside();
  const sound = await play();
  expect(look(sound.app)).toBe(true);
});
