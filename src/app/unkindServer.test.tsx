// @vitest-environment jsdom
/**
 * A world that is not kind: fields of what the server, its messages and the native part tell are missing, empty, absurd, of
 * another kind or unknown. Each run starts the whole app with some such changes, looks at its screens and dialogs, and
 * starts it once more with everything sound. `npm test` tries a few of them; a longer run is for you:
 *
 *   UNKIND_MINUTES=10 UNKIND_SEED=7 UNKIND_PLAYER=Greta npx vitest run src/app/unkindServer.test.tsx
 *   UNKIND_ONLY='hubix/games' …                               changes whose name fits
 *   UNKIND_CHANGE='GET hubix/games | games | more' …          this one alone; with " + " between them, several at once
 */
import { afterAll, expect, it } from 'vitest';
import { phone } from '../../tools/test/player';
import { isLeftOut, mayTakeAway } from '../../tools/test/unkind/allowed';
import { areEntangled, type Change, Fields, tell } from '../../tools/test/unkind/changes';
import { Failures } from '../../tools/test/unkind/failures';
import { Search } from '../../tools/test/unkind/search';
import { shuffler } from '../../tools/test/unkind/shuffler';

const { UNKIND_CHANGE, UNKIND_MINUTES, UNKIND_ONLY = '', UNKIND_PLAYER = 'Maya', UNKIND_SEED = '1' } = process.env;
const isLong = UNKIND_MINUTES !== undefined || UNKIND_CHANGE !== undefined;
/** Tried at once: the more, the likelier that one hides another. */
const kTogether = 40;

/** What the DOM of tests lacks. */
HTMLDialogElement.prototype.showModal = () => {};
HTMLMediaElement.prototype.play = async () => {};
HTMLCanvasElement.prototype.getContext = () => null;

afterAll(phone.server.close);

/** The machine's clock: the tests' own stands most of the time. */
const clock = process.hrtime.bigint.bind(process.hrtime);
const begun = clock();
const minutes = (): number => Number(clock() - begun) / 60e9;
function log(...lines: readonly string[]): void {
  if (isLong) process.stderr.write(`${minutes().toFixed(1)} min: ${lines.join('\n    ')}\n`);
}

const shuffled = shuffler(Number(UNKIND_SEED));

/** Changes that are judged alike and do not touch each other, of as many sources as possible. */
function takeGroup(queue: Change[]): Change[] {
  const isOfMany = mayTakeAway(queue[0]!);
  const group: Change[] = [];
  const sources = new Set<string>();
  for (const mayRepeat of [false, true]) {
    for (const change of queue) {
      if (group.length >= kTogether) break;
      if (mayTakeAway(change) !== isOfMany) continue;
      if ((!mayRepeat && sources.has(change.source)) || group.some(other => areEntangled(other, change))) continue;
      sources.add(change.source);
      group.push(change);
    }
  }
  const taken = new Set(group);
  queue.splice(0, queue.length, ...queue.filter(change => !taken.has(change)));
  return group;
}

it.runIf(isLong)('plays on whatever comes from outside', { timeout: 7_200_000 }, async () => {
  const fields = new Fields();
  const isScreen = (name: string) => !name.includes(' ');
  const stops = (name: string) => shuffled.chance(name, isLong ? (isScreen(name) ? 1 : 0.2) : 0.2);
  const search = new Search(UNKIND_PLAYER, stops, new Failures());
  await search.begin((source, content) => fields.note(source, content));
  if (isLong) await search.begin(() => {});
  log('the sound starts are over');
  const all = fields.changes.filter(change => !isLeftOut(change));
  const named = UNKIND_CHANGE?.split(' + ');
  const queue = named
    ? all.filter(change => named.includes(tell(change)))
    : shuffled.list(
        all.filter(change => new RegExp(UNKIND_ONLY).test(tell(change))),
        tell,
      );
  log(`${all.length} changes, ${queue.length} to try`);

  const found: string[] = [];
  do {
    const group = takeGroup(queue);
    const faults = await search.faultsWith(group);
    log(`${queue.length} changes left`, ...faults.map(fault => search.describe(fault)));
    if (faults.length > 0) log('the changes', ...group.map(tell));
    const explained = new Set<string>();
    for (const fault of faults) {
      if (explained.has(fault)) continue;
      const culprit = await search.culpritOf(fault, group);
      if (!culprit) continue;
      const alone = await search.faultsWith([culprit]);
      for (const each of [fault, ...alone]) explained.add(each);
      found.push(`${tell(culprit)}: ${alone.includes(fault) ? alone.join('; ') : `not alone: ${fault}`}`);
      log(found.at(-1)!);
    }
  } while (queue.length > 0 && minutes() < Number(UNKIND_MINUTES ?? 0));
  expect(found).toEqual([]);
});
