import { afterAll, beforeEach, expect, it } from 'vitest';
import { phone } from '../../../tools/test/player';
import { launchWithPopups } from '../../../tools/test/popups';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('shows popups one at a time, in the order in which they came', async () => {
  const { arrive, queue, shown, close } = await launchWithPopups();
  await arrive();
  queue('A', 'B', 'C');
  const seen = [shown(), await close(), await close(), await close()];
  expect(seen).toEqual(['A', 'B', 'C', '']);
});
