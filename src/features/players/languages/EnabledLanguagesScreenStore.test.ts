import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { pass } from '../../../../tools/test/playInMemory';
import { requests } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { tooltipEventOf } from './EnabledLanguagesScreenStore';

async function chooseAsMaya() {
  const played = await playAs('Maya');
  const languagesStore = played.app.get(ScreenStoreTypes.EnabledLanguages);
  return {
    ...played,
    languagesStore,
    press: (...locales: LocaleCode[]) => locales.forEach(locale => languagesStore.onFlagPress(locale)()),
    chosen: () => [languagesStore.defaultLocale, ...languagesStore.selectedLocales],
  };
}

/** The languages that the server was sent, in turn. */
const sent = () =>
  requests().flatMap(({ title, body }) => {
    const { user } = (body ?? {}) as { user?: { enabled_locales?: string[]; locale?: string } };
    return title.startsWith('PUT hubix/users/') && user?.enabled_locales
      ? [[user.locale, ...user.enabled_locales]]
      : [];
  });

it('always leaves a language, and a main one among them', async () => {
  const { app, languagesStore, press, chosen } = await chooseAsMaya();
  const explain = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(tooltipEventOf('en'), explain);
  expect(chosen()).toEqual(['en', 'en']);
  press('en');
  expect(chosen()).toEqual(['en', 'en']);
  expect(explain).toHaveBeenCalledOnce();
  press('de', 'it');
  expect(chosen()).toEqual(['en', 'it', 'de', 'en']);
  press('en');
  expect(chosen()).toEqual(['it', 'it', 'de']);
  languagesStore.onDefaultLanguagePress('de')();
  expect(chosen()).toEqual(['de', 'it', 'de']);
});

it('saves what has changed, also what was chosen without a network, and the last choice at last', async () => {
  const { languagesStore, press, setOnline, userStore } = await chooseAsMaya();
  void languagesStore.updateUserSettings();
  setOnline(false);
  press('de');
  void languagesStore.updateUserSettings();
  await pass(5000);
  press('en');
  void languagesStore.updateUserSettings();
  await pass(60_000);
  expect(sent()).toEqual([]);
  setOnline(true);
  await pass(400_000);
  expect(sent()).toEqual([['de', 'de']]);
  expect(userStore.loggedInUser!.enabledLocales).toEqual(['de']);
  expect(languagesStore.hasLocalChanges).toBe(false);
});

it('follows what was chosen on another device, but not while the player is choosing', async () => {
  const { press, chosen, userStore } = await chooseAsMaya();
  userStore.updateCurrentUserFromUserData({ locale: 'fr', enabled_locales: ['fr', 'en'] });
  expect(chosen()).toEqual(['fr', 'fr', 'en']);
  press('de');
  userStore.updateCurrentUserFromUserData({ locale: 'es', enabled_locales: ['es'] });
  expect(chosen()).toEqual(['fr', 'de', 'fr', 'en']);
});

it('begins anew with each player', async () => {
  const { press, chosen, loginStore, signIn } = await chooseAsMaya();
  press('de', 'en');
  void loginStore.attemptLogout();
  await pass(5000);
  void signIn('Greta');
  await pass(5000);
  expect(chosen()).toEqual(['en', 'en']);
});

it('offers a new language once, to those who do not play in English, as soon as the app has it', async () => {
  const { app, languagesStore, userStore } = await chooseAsMaya();
  const { AppInfoService } = await import('@/core/build/AppInfoService');
  const version = vi.spyOn(AppInfoService, 'hubixBundleVersion').mockReturnValue('499');
  vi.spyOn(app.get(DomainStoreTypes.Config), 'getNumber').mockReturnValue(500);
  const isOffered = () => languagesStore.shouldShowDialog;
  userStore.updateCurrentUserFromUserData({ locale: 'de', enabled_locales: ['de'] });
  expect(isOffered()).toBe(false);
  version.mockReturnValue('500');
  expect(isOffered()).toBe(true);
  userStore.updateCurrentUserFromUserData({ locale: 'en', enabled_locales: ['de'] });
  expect(isOffered()).toBe(false);
  userStore.updateCurrentUserFromUserData({ locale: 'de', enabled_locales: ['de'] });
  languagesStore.mergeStorageBlobWithLocal({});
  expect(isOffered()).toBe(true);
  languagesStore.markLanguageSelectionDialogSeen();
  expect(isOffered()).toBe(false);
  // Another device has offered them last year.
  languagesStore.mergeStorageBlobWithLocal({ lastSeenVersion: 499 });
  expect(languagesStore.buildLocalData()).toEqual({ lastSeenVersion: 500 });
});
