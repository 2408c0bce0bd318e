/*
 * Plays a change of the ads consent against an in-memory server and checks which dialogs appear
 * and what the profile says in the end.
 */
import type { ReactElement } from 'react';
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { disturb, loseAnswer, mend, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

const [kSave, kFetch] = ['PUT networkaccount/profiles', 'GET networkaccount/profiles'];

// No title means no dialog at all; `undefined` stands for one dialog without a `title` of its own,
// the general error.
it.each([
  { what: 'is there though its answer got lost', isDone: true, canLook: true, titles: [] },
  { what: 'was not saved', isDone: false, canLook: true, titles: ['Your choice wasn’t saved'] },
  { what: 'nobody can tell of yet', isDone: true, canLook: false, titles: [undefined] },
])('says what has become of a choice about ads that $what', async ({ canLook, isDone, titles }) => {
  const { app, userStore } = await playAs('Maya');
  const { fetchOwnProfile, saveConsent } = await import('./saveConsent');
  const show = vi.spyOn(app.get(ScreenStoreTypes.Dialog), 'show');
  const consent = () => userStore.loggedInUser?.profile?.consent_for_ads === true;
  // The opposite of the present choice, so that saved and unsaved can be told apart.
  const wanted = !consent();
  if (isDone) loseAnswer(kSave);
  else disturb(kSave, 503);
  if (!canLook) disturb(kFetch, 503);
  void saveConsent(wanted);
  await pass(kMinuteInMillis);
  expect(show.mock.calls.map(([draw]) => (draw() as ReactElement<{ title?: string }>).props.title)).toEqual(titles);
  mend();
  // With the disturbances gone, the profile is fetched again, so the last check compares with what
  // the server holds, even where the app could not look before.
  void fetchOwnProfile();
  await pass(kMinuteInMillis);
  expect(consent()).toBe(isDone ? wanted : !wanted);
});
