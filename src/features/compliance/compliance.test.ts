/*
 * Plays the terms dialog, the personal account pages and the California choice through starts of
 * the app against the simulated server. Each test begins with start, which signs a player in, lets
 * a minute pass and hands out the compliance and terms stores. Changes on the server are made with
 * turn, failures with disturb, and a restart is killApp followed by start with play.
 */
import { runInAction } from 'mobx';
import { afterAll, afterEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { playerCalled } from '@simulator/server/players';
import { acceptTerms } from '@simulator/server/terms';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { countOf, disturb, mend, play, playAs } from '../../../tools/test/players';
import { standInForScreens } from '../../../tools/test/popups';

afterAll(phone.server.close);
// A route disturbed in one test would otherwise fail in the next.
afterEach(mend);

/**
 * The default signs Maya in and is evaluated only when no argument is given, so a restart can pass
 * its own play instead.
 */
async function start(playing = playAs('Maya')) {
  const played = await playing;
  await pass(kMinuteInMillis);
  const { kTerms } = await import('./terms/TermsStore');
  return { ...played, compliance: played.app.get(DomainStoreTypes.Compliance), terms: played.app.get(kTerms) };
}

const kAccept = 'POST hubix/users/accept_eula';

it('asks for new terms until the server knows that they are accepted, once a start', async () => {
  const first = await start();
  expect(first.terms.shouldShowDialog).toBe(false);
  turn('Terms and data', 'New terms', null);
  killApp();

  const second = await start(play());
  expect(second.terms.shouldShowDialog).toBe(true);
  // The acceptance does not reach the server. The dialog goes away for this run all the same, and
  // the third start has to bring it back.
  disturb(kAccept, 0);
  void second.terms.accept();
  await pass(kMinuteInMillis);
  expect(second.terms.shouldShowDialog).toBe(false);
  killApp();
  mend();

  const third = await start(play());
  expect(third.terms.shouldShowDialog).toBe(true);
  void third.terms.accept();
  await pass(kMinuteInMillis);
  killApp();
  // Wipes what the phone has kept, so the dialog can stay away below only because the server knows
  // of the acceptance.
  await phone.reinstall();

  const elsewhere = await start(play('Maya'));
  expect(elsewhere.terms.shouldShowDialog).toBe(false);
  void elsewhere.loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void elsewhere.signIn('Greta');
  await pass(kMinuteInMillis);
  // Acceptance belongs to the player, not to the device: Maya's does not count for Greta.
  expect(elsewhere.terms.shouldShowDialog).toBe(true);
  expect(countOf(kAccept)).toBeGreaterThan(1);
});

it('asks for no terms that were accepted on another device meanwhile', async () => {
  await start();
  turn('Terms and data', 'New terms', null);
  killApp();
  const { terms } = await start(play());
  // The app still goes by what it learned at its start. The acceptance that follows is made on the
  // server behind its back, and isDialogDue has to find it.
  expect(terms.shouldShowDialog).toBe(true);
  acceptTerms(playerCalled('Maya')!, 'Lorimo3');
  // Not awaited at once, because the reply arrives only while pass moves the clock.
  const asking = terms.isDialogDue();
  await pass(5 * kSecondInMillis);
  expect(await asking).toBe(false);
});

it('asks nobody who signs out while the server is asked for the terms', async () => {
  await start();
  turn('Terms and data', 'New terms', null);
  killApp();
  const { app, loginStore, terms } = await start(play());
  const { showTOSAndAgeGate } = await import('./showTOSAndAgeGate');
  // Resolved by hand, so that the sign-out falls between the question and its answer.
  const asked = Promise.withResolvers<boolean>();
  vi.spyOn(terms, 'isDialogDue').mockReturnValue(asked.promise);
  void showTOSAndAgeGate();
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  // The server's yes arrives when the player is gone, and must not open a dialog for whoever comes
  // next.
  asked.resolve(true);
  await pass(kMinuteInMillis);
  expect(app.get(ScreenStoreTypes.Dialog).dialogsOnScreen).toEqual([]);
});

it('asks for new terms that come while another popup is up as soon as that one is gone', async () => {
  const { app, terms } = await start();
  standInForScreens(app);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  const popups = app.get(ScreenStoreTypes.Popup);
  const { promise, resolve } = Promise.withResolvers<void>();
  // With endsWithShow this popup lasts as long as its promise, so the test decides when the place
  // becomes free.
  popups.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'news', show: () => promise, endsWithShow: true });
  terms.askAgain();
  await pass(10 * kSecondInMillis);
  // Ten seconds are enough for the terms to queue, yet they do not push the open popup aside.
  expect(popups.currentDismissUniqueKey).toBe('news');
  resolve();
  await pass(10 * kSecondInMillis);
  expect(popups.currentDismissUniqueKey).toBe('TOS');
});

it('has the other popups of a start wait until the server tells of the terms', async () => {
  const { app, terms, userStore } = await start();
  terms.askAgain();
  // Without accepted_eula it is open whether the terms are due, which is different from the empty
  // object set below.
  runInAction(() => (userStore.userData = {}));
  const found = vi.fn();
  const search = app.get(ScreenStoreTypes.ScheduledPopup).getPopupsForEvent(PopupSurfacingEvent.ColdLaunch, 'GameList');
  // Left running, so the test can see that the search has no result yet.
  void search.then(([first]) => found(first?.uniqueKey));
  await pass(kSecondInMillis);
  expect(found).not.toHaveBeenCalled();
  // An empty object is an answer: the server has told, and no acceptance is among it.
  runInAction(() => (userStore.userData = { accepted_eula: {} }));
  // Other features take their time, too.
  await pass(kMinuteInMillis);
  expect(found).toHaveBeenCalledExactlyOnceWith('TOS');
});

it('makes personal addresses only with the PIN of who is signed in, or of who was turned away', async () => {
  const { compliance, loginStore } = await start();
  const pages = () => [compliance.getPortalUrl(), compliance.getDeleteMyAccountUrl(), compliance.getCCPAUrl];
  // Without a PIN the portal falls back to the general page, which names no account, while the
  // other two have no such page and give null.
  expect(pages()).toEqual([expect.not.stringContaining('account='), null, null]);
  void compliance.fetchPin();
  await pass(kMinuteInMillis);
  const pin = compliance.pin!;
  for (const address of pages()) expect(address).toContain(`account=9101&pin=${pin}&lang=en`);
  // The loop's lang=en also matches the start of en-US, so the full ending is checked here for the
  // one page that names the country.
  expect(compliance.getCCPAUrl).toMatch(/lang=en-US$/);

  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  expect(pages()).toEqual([expect.not.stringContaining('account='), null, null]);
  // Somebody turned away is not signed in, so account and PIN are passed in. The slash is encoded
  // as %2F, or it would not survive as part of the parameter.
  expect(compliance.getPortalUrl(9110, 'a/b')).toContain('account=9110&pin=a%2Fb&');
});

it('offers the choice about the sale of data to players in California', async () => {
  const { compliance } = await start();
  expect(compliance.shouldShowCCPACell).toBe(false);
  turn('Experiments', 'Name', { name: 'CCPA', fields: { Variant: 'InCaNoStatus' } });
  // The experiment changed after the start, so it is fetched again before the status can follow.
  compliance.fetchCCPAOptimization();
  await pass(kMinuteInMillis);
  // The status is the name of the variant itself.
  expect([compliance.getCCPAOptInStatus, compliance.shouldShowCCPACell]).toEqual(['InCaNoStatus', true]);
});
