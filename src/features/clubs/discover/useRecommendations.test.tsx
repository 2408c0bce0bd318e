// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { clubById } from '@simulator/server/clubs/clubs';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { controls } from '@simulator/server/control';
import { ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { disturb, mend, play } from '../../../../tools/test/players';
import { pass } from '../../../../tools/test/playInMemory';

const kMaya = 9101;

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const kRecommendation = 'POST guilds/v3/app/:app/player/:player/recommendation';

/** Maya has no club, and the server fails to recommend any. */
async function start() {
  removeMember(clubById(kInkClub)!, kMaya, true);
  disturb(kRecommendation, 503);
  const { app } = await play();
  return { app, clubs: app.get(ScreenStoreTypes.Guilds) };
}

it('offers a club at home as soon as the server recommends one', async () => {
  const { clubs } = await start();
  expect(clubs.firstOpenRecommendation).toBeUndefined();
  mend();
  await pass(kMinuteInMillis);
  expect(clubs.firstOpenRecommendation).toBeDefined();
});

it('brings clubs as soon as the server answers again, and speaks of the first failure alone', async () => {
  const { app, clubs } = await start();
  const { useRecommendations } = await import('./useRecommendations');
  const countDialogs = () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length;
  const before = countDialogs();
  const { result, unmount } = renderHook(useRecommendations);
  await act(() => pass(kMinuteInMillis));
  expect([result.current.state, countDialogs() - before]).toEqual(['failed', 1]);
  mend();
  await act(() => pass(2 * kMinuteInMillis));
  expect(result.current.state).toBe('ready');
  expect(clubs.recommendationsForDiscover).not.toEqual([]);
  unmount();
});
