// @vitest-environment jsdom
/**
 * What a screen shows goes away while it is open: the opponent is blocked on another device, the club is left, the event is
 * withdrawn. Each pair of a place and such a way starts the app, and looks half a minute later and after a return whether
 * the player gets on from there. `npm test` tries the likeliest few; a longer run is for you:
 *
 *   VANISH_ONLY='Conversation|blocked' npx vitest run src/app/vanish.test.tsx
 *                              pairs whose name fits, '' for all: they take half an hour
 *   VANISH_PART=1/4 …          a quarter of them: all need more memory than one run has
 *   VANISH_TABLET=1 …          on a tablet
 *   VANISH_PRESS='^Leave,^OK'  presses these buttons in the end
 *
 * It tells what each pair has shown. `tools/test/vanish/allowed.ts` names what may be so, and why.
 */
import { afterAll, expect, it } from 'vitest';
import { completeDom } from '../../tools/test/completeDom';
import { phone } from '../../tools/test/player';
import { Failures } from '../../tools/test/unkind/failures';
import { isAllowed } from '../../tools/test/vanish/allowed';
import { pairs, type Pair } from '../../tools/test/vanish/pairs';
import { tryPair } from '../../tools/test/vanish/tryPair';

const usual = [
  'Gameboard | blocked',
  'Conversation | game deleted',
  'MinigameEventsGame | events withdrawn',
  'GuildTrophySources | thrown out',
  'ClubSettings (dialog) | thrown out',
  'PlayerProfile | token refused',
];
const { VANISH_ONLY, VANISH_PART = '1/1', VANISH_PRESS, VANISH_TABLET } = process.env;
const [part = 1, parts = 1] = VANISH_PART.split('/').map(Number);
const isWanted = ({ name }: Pair): boolean =>
  VANISH_ONLY === undefined ? usual.includes(name) : new RegExp(VANISH_ONLY).test(name);
const isTablet = VANISH_TABLET !== undefined;
const presses = VANISH_PRESS?.split(',').map(name => new RegExp(name));

completeDom();
globalThis.open = () => null;
const [clientWidth, clientHeight] = isTablet ? [1024, 768] : [390, 844];
Object.defineProperties(document.documentElement, {
  clientWidth: { value: clientWidth },
  clientHeight: { value: clientHeight },
});
// The app has measured the page already.
window.dispatchEvent(new Event('resize'));

afterAll(phone.server.close);

it('leads on when what a screen shows is gone', { timeout: 7_200_000 }, async () => {
  const failures = new Failures();
  const found: string[] = [];
  const wanted = pairs.filter(isWanted);
  expect(wanted.length, 'pairs of these names').toBeGreaterThanOrEqual(VANISH_ONLY === undefined ? usual.length : 1);
  for (const pair of wanted.filter((_, index) => index % parts === part - 1)) {
    const { faults, looks } = await tryPair(pair, { failures, isTablet, ...(presses && { presses }) });
    const bad = faults.filter(fault => !isAllowed(`${pair.name}: ${fault}`));
    if (VANISH_ONLY !== undefined) process.stderr.write(`${[pair.name, ...bad, ...looks].join('\n    ')}\n`);
    found.push(...bad.map(fault => `${pair.name}: ${fault}`));
  }
  expect(found).toEqual([]);
});
