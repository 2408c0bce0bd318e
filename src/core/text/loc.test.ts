/*
 * Exercises text lookup, language changes, `LocUtils` and `sprintf` against the module state of
 * `translations`, which the tests share. Tables registered here stay registered for later tests,
 * so a test that needs a missing text must use a new key. An `autorun` stands in for a drawn
 * screen: its runs are recorded or counted to show how often a change redraws it. `setupi18n` is
 * awaited before reading, since the old language stays until the tables of the new one have
 * settled.
 */
import { autorun } from 'mobx';
import { DeviceEventEmitter } from 'react-native';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { loc } from './loc';
import { LocUtils } from './LocUtils';
import './places/placeTexts';
import { sprintf } from './sprintf';
import { loadedWithTexts, translations, setupi18n, whenTextsLoaded } from './translations';

/**
 * Gives a loader with the shape of a dynamic import: a promise of a module whose default export is
 * the table.
 */
const table = (texts: Record<string, string>) => async () => ({ default: texts });
/**
 * A spy, so that tests can see whether Spanish was fetched and make one fetch fail.
 */
const spanish = vi.fn(table({}));

translations.register({
  en: {
    play: 'Play',
    tiles: '%d tile',
    tiles_plural: '%d tiles',
    only_english: 'Only English',
    named: 'Hello %{name}, %s',
  },
  es: spanish,
  fr: table({ play: 'Jouer', tiles: '%d jeton', tiles_plural: '%d jetons' }),
  de: table({ play: 'Spielen', tiles: '%d Stein', tiles_plural: '%d Steine' }),
  it: table({ play: 'Gioca' }),
  pt: table({ play: 'Jogar' }),
});

// The returned promise makes the runner wait until English is back before the next test.
afterEach(() => setupi18n('en-US'));

describe('loc', () => {
  // French counts 0 as singular, English does not. Without a count the singular is taken, and `%d`
  // stays for `sprintf` to fill.
  it.each([
    ['en-US', undefined, '%d tile'],
    ['en-US', { count: 1 }, '%d tile'],
    ['en-US', { count: 2 }, '%d tiles'],
    ['en-US', { count: 0 }, '%d tiles'],
    ['fr-CA', { count: 0 }, '%d jeton'],
    ['fr-CA', { count: 2 }, '%d jetons'],
    ['de', { defaultValue: 'x' }, '%d Stein'],
  ])('in %s with %o says %s', async (locale, options, text) => {
    await setupi18n(locale);
    expect(loc('tiles', options)).toBe(text);
  });

  it('fills named values, keeps the others, and shows a key that has no text', () => {
    expect(loc('named', { name: 'Ana' })).toBe('Hello Ana, %s');
    expect(loc('no_such_key')).toBe('no_such_key');
    expect(loc('no_such_key', { count: 2, defaultValue: 'Default' })).toBe('Default');
  });

  // Dutch has no texts here, so the words turn English while the dates keep the Italian locale set
  // before. Each change runs the observer once, with text and date already matching the new state.
  it('follows the device and falls back to English', async () => {
    const seen: string[] = [];
    const stop = autorun(() => seen.push(`${loc('play')} ${LocUtils.getFormattedDate(new Date(2026, 4, 1))}`));
    DeviceEventEmitter.emit('PreferredLocaleChanged', 'it-IT');
    await whenTextsLoaded();
    expect(loc('only_english')).toBe('Only English');
    await setupi18n('nl-NL');
    stop();
    expect(seen).toEqual(['Play May 1, 2026', 'Gioca 1 mag 2026', 'Play 1 mag 2026']);
    expect(LocUtils.isEnglishLocale()).toBe(true);
    expect(LocUtils.getCurrentLocaleCountryCode()).toBe('nl-NL');
    // A loader runs only when its language is spoken, and no test up to here speaks Spanish.
    expect(spanish).not.toHaveBeenCalled();
  });
});

it('has the texts of a module that loads later before anybody sees it', async () => {
  await setupi18n('fr-FR');
  const load = async () => {
    // The texts are registered while the module loads, so `loadedWithTexts` must await the module
    // first and the tables after it.
    const none = table({});
    translations.register({
      en: { late: 'Late' },
      fr: table({ late: 'Trop tard ?' }),
      es: none,
      de: table({ late: 'Gleich …' }),
      it: none,
      pt: none,
    });
    return 'Screen';
  };
  // Array elements are evaluated in order, so `loc` reads after the wait. French gets a no-break
  // space before the question mark.
  expect([await loadedWithTexts(load()), loc('late')]).toEqual(['Screen', 'Trop tard\u00a0?']);
  // A change of language goes through all registered tables again, the late one included.
  await setupi18n('de-DE');
  expect(loc('late')).toBe('Gleich\u00a0…');
});

it('changes what is drawn once for all features that load side by side', async () => {
  await setupi18n('de-DE');
  const texts: string[] = [];
  const languages: string[] = [];
  const stops = [
    autorun(() => texts.push(loc('feature_2'))),
    autorun(() => languages.push(LocUtils.getCurrentLocaleCode())),
  ];
  // All three registrations happen before any table arrives, so the counter of awaited tables goes
  // up to 3 and observers are told once, when it is back at 0.
  for (const key of ['feature_1', 'feature_2', 'feature_3']) {
    const none = table({});
    const late = async () => (await Promise.resolve(), { default: { [key]: `Auf Deutsch: ${key}` } });
    translations.register({ en: { [key]: key }, de: late, es: none, fr: none, it: none, pt: none });
  }
  await whenTextsLoaded();
  for (const stop of stops) stop();
  expect(texts).toEqual(['feature_2', 'Auf Deutsch: feature_2']);
  // Readers of the language alone do not observe added texts, so they ran only at the start.
  expect(languages).toEqual(['de']);
});

it.each(['en-US', 'fr-FR'])('leaves alone what is drawn when a feature brings its texts later (%s)', async locale => {
  await setupi18n(locale);
  const none = table({});
  // The locale is part of the key because the first run's texts stay registered; a shared key
  // would already be found in the second run.
  const [play, title] = [vi.fn(() => loc('play')), vi.fn(() => loc(`title_${locale}`))];
  const stops = [play, title].map(read => autorun(read));
  translations.register({ en: { [`title_${locale}`]: 'Title' }, fr: none, es: none, de: none, it: none, pt: none });
  await whenTextsLoaded();
  for (const stop of stops) stop();
  // `play` had its text at once and so never observed later additions; the missing title did, and
  // ran again.
  expect(play).toHaveBeenCalledTimes(1);
  expect(title).toHaveLastReturnedWith('Title');
});

it('speaks English where a table cannot be fetched', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Only this one table fails. Each table is caught on its own, so the Spanish core texts still
  // load.
  spanish.mockRejectedValueOnce(new Error('offline'));
  await setupi18n('es-ES');
  expect([loc('play'), LocUtils.getLanguageDisplayName('es')]).toEqual(['Play', 'Español']);
});

describe('LocUtils', () => {
  // 90,061,000 ms is 1 day, 1 hour, 1 minute and 1 second, cut to two units. In 7,201,000 ms the
  // unit after the hours is 0 minutes, so only "2h" is left. 400 ms round up to a second.
  it.each([
    ['en', 0, undefined, ''],
    ['en', 400, undefined, '1s'],
    ['en', 90_061_000, undefined, '1d 1h'],
    ['en', 86_700_000, 1, '1d'],
    ['en', 7_201_000, undefined, '2h'],
    ['en', 10 * 86_400_000, 2, '10d'],
    ['de', 59 * 60_000 + 1, 2, '59\u00a0Min. 1\u00a0Sek.'],
  ])('in %s writes %d ms in %s units as "%s"', async (locale, milliseconds, units, text) => {
    await setupi18n(locale);
    expect(LocUtils.getStringFromTimeInterval(milliseconds, null, units)).toBe(text);
    expect(LocUtils.getStringFromTimeInterval(milliseconds, 'Ends in %1$s', units)).toBe(`Ends in ${text}`);
  });

  it('takes the entry of the language from a map, else the English one', async () => {
    await setupi18n('pt-BR');
    const tiles = { one: 'Play <n> tile', other: 'Play <n> tiles' };
    expect(LocUtils.chooseFromLocaleMap({ en: 1, pt: 2 })).toBe(2);
    expect(LocUtils.chooseFromLocaleMap({ en: 1, de: 2 })).toBe(1);
    expect(LocUtils.chooseFromLocaleMap({ de: 2 })).toBeUndefined();
    // Values from servers may have the wrong type: a number is written out, while an object or a
    // missing map gives an empty text.
    const sent: unknown[] = [{ en: 'Map', pt: 'Mapa' }, { en: 7 }, { en: {} }, null];
    expect(sent.map(map => LocUtils.textIn(map as { en: string }))).toEqual(['Mapa', '7', '', '']);
    expect(LocUtils.localizeWithLocaleMap({ en: tiles }, { count: 3 })).toBe('Play <n> tiles');
    expect(LocUtils.getCountryDisplayNameForCountryCode('us')).toBe('Estados Unidos');
    expect(LocUtils.getUSStateDisplayNameForCode('zz')).toBe('zz');
  });
});

// 3.7 is cut to 3, not rounded. `$&` must come out literally, and a placeholder without a value
// stays. A name's own full stop gives way to a single one after it, but not to an ellipsis.
it.each([
  ['%s has %d', ['Ana', 3.7], 'Ana has 3'],
  ['%2$s, %1$s', ['a', 'b'], 'b, a'],
  ['%s00/%02d', ['premium', 3], 'premium00/03'],
  ['50% off, 100%% fun: %s', ['$&'], '50% off, 100% fun: $&'],
  ['%s and %s', ['one'], 'one and %s'],
  ['You beat %s. Next is %s...', ['Anna K.', 'Leo T.'], 'You beat Anna K. Next is Leo T....'],
])('sprintf fills "%s" with %j', (format, values, text) => {
  expect(sprintf(format, ...values)).toBe(text);
});
