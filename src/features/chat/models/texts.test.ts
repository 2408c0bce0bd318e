import { expect, it } from 'vitest';
import { isStickerPicture } from './stickerPicture';
import { hasShape, shownText } from './shownText';
import { hasLinks, textPartsOf } from './textParts';

it.each([
  ['See www.lorimo.example/words?a=1.', [['www.lorimo.example/words?a=1', 'https://www.lorimo.example/words?a=1']]],
  [
    '(https://a.example/x) or 10.0.0.1:8080/y!',
    [
      ['https://a.example/x', 'https://a.example/x'],
      ['10.0.0.1:8080/y', 'https://10.0.0.1:8080/y'],
    ],
  ],
  [
    'my.photography, straße.museum',
    [
      ['my.photography', 'https://my.photography'],
      ['straße.museum', 'https://straße.museum'],
    ],
  ],
  [
    'Mail tomas@lorimo.test, or call +44 (20) 7946-0958.',
    [
      ['tomas@lorimo.test', 'mailto:tomas@lorimo.test'],
      ['+44 (20) 7946-0958', 'tel:+442079460958'],
    ],
  ],
  ['Or inês.b@lorimo.test', [['inês.b@lorimo.test', 'mailto:in%C3%AAs.b@lorimo.test']]],
  ['I was late.Sorry! 120 points, 3.5 each, 10:30', []],
  ['On 25.12.2026 18:00, 12/25/2026 or 2026-12-25. From 1.8.2027-14.8.2027', []],
  [
    '44-20-7946-0958, 12.10.1234.567, 55-20-7946',
    [
      ['44-20-7946-0958', 'tel:442079460958'],
      ['12.10.1234.567', 'tel:12101234567'],
      ['55-20-7946', 'tel:55207946'],
    ],
  ],
])('finds what can be tapped in %s', (text, expected) => {
  const parts = textPartsOf(text);
  expect(parts.map(part => part.text).join('')).toBe(text);
  expect(parts.flatMap(part => (part.address ? [[part.text, part.address]] : []))).toEqual(expected);
  expect(hasLinks(text)).toBe(expected.length > 0);
});

it('reads a long message without a link as fast as any other', () => {
  const begun = performance.now();
  for (const character of ['a', '1', '.', 'a.', '1-', '\n']) textPartsOf(shownText(character.repeat(20_000)));
  expect(performance.now() - begun).toBeLessThan(1000);
});

it.each([
  ['Hi!\n\nHow are you?', 'Hi!\n\nHow are you?'],
  [`Hi!${'\n'.repeat(300)}There`, 'Hi!\n\nThere'],
  [`Hi!${'\r\n \u200B'.repeat(300)}There\n\n`, 'Hi!\n\nThere'],
  ['\u200B \u2800\u{E0100}\n', undefined],
])('shows %j without what would fill the screen with nothing', (text, expected) => {
  expect(hasShape(text) ? shownText(text) : undefined).toBe(expected);
});

it.each([
  ['https://cdn.example/stickers/wow.webp', true],
  ['https://cdn.example/stickers/', false],
  ['https://cdn.example/stickers-of-others/wow.webp', false],
  ['https://cdn.example.evil.com/stickers/wow.webp', false],
  ['https://cdn.example/stickers/../evil.webp', false],
  ['https://cdn.example/stickers/%2e%2e/evil.webp', false],
  ['http://cdn.example/stickers/wow.webp', false],
])('takes %s for a sticker: %s', (address, expected) => {
  expect(isStickerPicture(address, 'https://cdn.example/stickers')).toBe(expected);
});
