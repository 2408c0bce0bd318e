/*
 * Plays the mail question through whole app starts with time moved by hand. `arrive` starts the
 * app with a faked route and popup queue and counts the questions in `stage.asked`; `startAfter`
 * moves the clock, kills the app and arrives again. What the phone and its server remember carries
 * over from start to start, so the order of steps within a test matters, and the later tests begin
 * with a reset.
 */
import { afterAll, afterEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';
import { IEmailOptOutStatus } from './IEmailOptOutStatus';

phone.addFeatures('compliance');
afterAll(phone.server.close);
afterEach(mend);

const askAbout = (whom: string) => turn('Mails', 'Who is asked about mails', whom);

/** The screen that players come to, and how often they were asked there. */
const stage = { route: NavigationRouteName.GameList as NavigationRouteName, asked: 0 };

async function arrive(name?: string) {
  stage.asked = 0;
  phone.beforeStart = async () => {
    const { NavigationService } = await import('@/shell/navigation/NavigationService');
    const { PopupStore } = await import('@/ui/popups/PopupStore');
    // The spies have to be in place before the start, because the question may be queued during
    // it.
    vi.spyOn(NavigationService.prototype, 'currentRoute', 'get').mockImplementation(() => stage.route);
    // Replaces the queue for all popups, so no dialog opens and nothing waits for a player's
    // answer.
    vi.spyOn(PopupStore.prototype, 'queueDynamicPopup').mockImplementation(({ uniqueKey }) => {
      if (uniqueKey === 'EmailOptInDialog') stage.asked += 1;
    });
  };
  const played = await play(name);
  await pass(kMinuteInMillis);
  return { ...played, store: played.app.get(DomainStoreTypes.EmailOptIn) };
}

/** The app starts anew, some days later. */
async function startAfter(days: number) {
  await skip(days * kDayInMillis);
  killApp();
  return arrive();
}

it('asks again after thirty days, until the player has said yes', async () => {
  await arrive('Maya');
  expect(stage.asked).toBe(0);
  // The start before this turn asks nobody; the next one, with no days between, does.
  askAbout('Maya');
  await startAfter(0);
  expect(stage.asked).toBe(1);
  const questions = countOf('POST messaging/consent');
  await startAfter(29);
  // 29 days are within the cooldown of 30, which is tested before the service is asked, so the
  // number of requests stays the same too.
  expect([stage.asked, countOf('POST messaging/consent')]).toEqual([0, questions]);
  // 29 and 2 make 31 days since the last question.
  const { store } = await startAfter(2);
  expect(stage.asked).toBe(1);

  const saved = vi.fn();
  disturb('PUT messaging/accounts/:account/email_opt_outs', 503);
  void store.setEmailOptoutsSetting(IEmailOptOutStatus.Disabled).then(saved);
  await pass(kMinuteInMillis);
  mend();
  void store.setEmailOptoutsSetting(IEmailOptOutStatus.Disabled).then(saved);
  await pass(kMinuteInMillis);
  expect(saved.mock.calls).toEqual([[false], [true]]);
  // 40 days are past the cooldown, so it is the saved yes that keeps the question away.
  await startAfter(40);
  expect(stage.asked).toBe(0);
});

it('asks nobody who has gone elsewhere, and the next player on their own account', async () => {
  await phone.reset();
  askAbout('everybody');
  stage.route = NavigationRouteName.Settings;
  await arrive('Maya');
  expect(stage.asked).toBe(0);
  // The start on the settings left no time of a last question, so no cooldown stands in the way
  // now.
  stage.route = NavigationRouteName.GameList;
  const { loginStore, signIn } = await startAfter(0);
  expect(stage.asked).toBe(1);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Greta');
  await pass(kMinuteInMillis);
  // `asked` goes back to 0 in `arrive` alone: one question for Maya and one for Greta add up
  // within the same launch.
  expect(stage.asked).toBe(2);
});

it('asks nobody who is too young', async () => {
  await phone.reset();
  askAbout('everybody');
  const { app } = await arrive('Maya');
  expect(stage.asked).toBe(1);
  app.get(ScreenStoreTypes.AgeGate).tooYoungUntil = Date.now() + 60 * kDayInMillis;
  // After 31 days the cooldown is over, but the age gate's 60 days are not.
  await startAfter(31);
  expect(stage.asked).toBe(0);
});

it('waits for an address, and no longer than its player stays', async () => {
  await phone.reset();
  const { app, loginStore, store, userStore } = await arrive('Maya');
  // An empty address is what `isConsentNeeded` waits on.
  userStore.loggedInUser!.profile!.email = '';
  const answer = vi.fn();
  void store.isConsentNeeded().then(answer);
  await pass(kMinuteInMillis);
  expect(answer).not.toHaveBeenCalled();
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  expect(answer).toHaveBeenCalledExactlyOnceWith(false);
  expect(app.get(ScreenStoreTypes.EmailOptIn).lastSeenEmailOptInDialog).toBe(0);
});
