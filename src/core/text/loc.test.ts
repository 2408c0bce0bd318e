import { autorun } from 'mobx';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { loc } from './loc';
import { LocUtils } from './LocUtils';
import { registerTexts, setupi18n } from './translations';

const table = (texts: Record<string, string>) => async () => ({ default: texts });
const spanish = vi.fn(table({}));

registerTexts({
  en: {
    play: 'Play',
    tiles: '%d tile',
    tiles_plural: '%d tiles',
    only_english: 'Only English',
    named: 'Hello %{name}',
  },
  es: spanish,
  fr: table({ play: 'Jouer', tiles: '%d jeton', tiles_plural: '%d jetons' }),
  de: table({ play: 'Spielen', tiles: '%d Stein', tiles_plural: '%d Steine' }),
  it: table({ play: 'Gioca' }),
  pt: table({ play: 'Jogar' }),
});

afterEach(() => setupi18n('en-US'));

describe('loc', () => {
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

  it('follows the device and falls back to English', async () => {
    const seen: string[] = [];
    const stop = autorun(() => seen.push(`${loc('play')} ${LocUtils.getFormattedDate(new Date(2026, 4, 1))}`));
    await setupi18n('it-IT');
    expect(loc('only_english')).toBe('Only English');
    await setupi18n('nl-NL');
    stop();
    expect(seen).toEqual(['Play May 1, 2026', 'Gioca 1 mag 2026', 'Play 1 mag 2026']);
    expect(LocUtils.isEnglishLocale()).toBe(true);
    expect(LocUtils.getCurrentLocaleCountryCode()).toBe('nl-NL');
    expect(spanish).not.toHaveBeenCalled();
  });
});
