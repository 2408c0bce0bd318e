// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { clubById } from '@simulator/server/clubs/clubs';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { disturb, mend, play } from '../../../../tools/test/players';
import { pass } from '../../../../tools/test/playInMemory';

const kGreta = 9102;

afterAll(phone.server.close);

it('names the coins for the first club as soon as it knows how many', async () => {
  removeMember(clubById(kInkClub)!, kGreta, true);
  disturb('GET hubix/packages/index_v2', 503);
  await play('Greta');
  const { GuildDiscoverJoinCell } = await import('./discoverParts');
  const { container } = render(<GuildDiscoverJoinCell onPress={() => {}} />);
  expect(container.textContent).not.toContain('coins for');
  mend();
  await act(() => pass(kMinuteInMillis));
  expect(container.textContent).toContain('50 coins for your first club');
});
