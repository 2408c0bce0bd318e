// @vitest-environment jsdom
/**
 * A world that is not kind: fields of what the server, its messages and the native part tell are missing, empty, absurd, of
 * another kind or unknown. Each run starts the whole app with some such changes, looks at its screens and dialogs, and
 * starts it once more with everything sound. `npm test` tries a few changes; a longer run is for you, and tells what it finds:
 *
 *   UNKIND_MINUTES=10 UNKIND_SEED=7 UNKIND_PLAYER=Greta npx vitest run src/app/unkindServer.test.tsx
 *   UNKIND_ONLY='hubix/games' …                        changes whose name fits
 *   UNKIND_CHANGE='GET hubix/games | games | more' …   this one alone, or several with " + " between them
 *
 * `tools/test/unkind/allowed.ts` names what may be gone, and why.
 */
import { afterAll, expect, it } from 'vitest';
import { completeDom } from '../../tools/test/completeDom';
import { phone } from '../../tools/test/player';
import { isLeftOut } from '../../tools/test/unkind/allowed';
import { type Change, Fields, tell } from '../../tools/test/unkind/changes';
import { Failures } from '../../tools/test/unkind/failures';
import { Search } from '../../tools/test/unkind/search';
import { shuffler } from '../../tools/test/unkind/shuffler';
import { takeGroup } from '../../tools/test/unkind/takeGroup';

const { UNKIND_CHANGE, UNKIND_MINUTES, UNKIND_ONLY = '', UNKIND_PLAYER = 'Maya', UNKIND_SEED = '1' } = process.env;
const isLong = UNKIND_MINUTES !== undefined || UNKIND_CHANGE !== undefined;
const shuffled = shuffler(Number(UNKIND_SEED));

completeDom();
afterAll(phone.server.close);

/** The machine's clock: the tests' own stands most of the time. */
const clock = process.hrtime.bigint.bind(process.hrtime);
const begun = clock();
const minutes = (): number => Number(clock() - begun) / 60e9;
function log(...lines: readonly string[]): void {
  if (isLong) process.stderr.write(`${minutes().toFixed(1)} min: ${lines.join('\n    ')}\n`);
}

/** A long run looks at all screens and some of the many dialogs, a short one at some of both. */
const isLookedAt = (stop: string): boolean =>
  (isLong && !stop.includes(' ')) || shuffled.chance(stop, isLong ? 0.2 : 0.1);

function queueOf(changes: readonly Change[]): Change[] {
  const named = UNKIND_CHANGE?.split(' + ');
  const wanted = new RegExp(UNKIND_ONLY);
  return shuffled.list(
    changes.filter(change => (named ? named.includes(tell(change)) : !isLeftOut(change) && wanted.test(tell(change)))),
    tell,
  );
}

it('plays on whatever comes from outside', { timeout: 7_200_000 }, async () => {
  const fields = new Fields();
  const search = new Search(UNKIND_PLAYER, isLookedAt, new Failures(), log);
  await search.begin((source, content) => fields.note(source, content));
  // With a player who could not sign in, nothing would be tried.
  expect(fields.changes.map(({ source }) => source)).toContain('GET hubix/games');
  if (isLong) await search.begin();
  const queue = queueOf(fields.changes);
  log(`${queue.length} changes`);
  const found: string[] = [];
  do {
    found.push(...(await search.findingsIn(takeGroup(queue))));
    log(`${queue.length} changes are left`);
  } while (queue.length > 0 && minutes() < Number(UNKIND_MINUTES ?? 0));
  expect(found).toEqual([]);
});
