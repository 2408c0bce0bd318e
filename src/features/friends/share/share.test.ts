/*
 * Checks that mail, SMS and WhatsApp links carry a text through unharmed. `openURL` is replaced by
 * a spy, and `read` takes its last link apart again, so each share must be read before the next.
 */
import { Linking } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { isAndroid } from '@/core/build/isAndroid';
import { SocialUIUtils } from './SocialUIUtils';

vi.mock('@/core/build/isAndroid', () => ({ isAndroid: vi.fn() }));

const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
afterEach(() => open.mockClear());

/**
 * Each of these signs means something in a link: unescaped, "&" would start a new field and "#" a
 * fragment.
 */
const kMessage = 'You & me?\nBring #1, 100 % fun+';
const kLink = 'https://links.example/a?b=1&c=2';

/** What another app reads out of the link. */
const read = () => {
  const link = String(open.mock.lastCall![0]);
  // Cuts behind the first "?" or "&", which suits both `sms:&` and `sms:?`.
  const [, start, query] = /^([^?&]*[?&])(.*)$/s.exec(link)!;
  const fields = query!.split('&').map(field => field.split('='));
  return [start, Object.fromEntries(fields.map(([name, value]) => [name, decodeURIComponent(value!)]))];
};

it.each([
  ['iOS', 'sms:&'],
  ['Android', 'sms:?'],
])('reaches other apps whole on %s, whatever it holds', async (platform, sms) => {
  vi.mocked(isAndroid).mockReturnValue(platform === 'Android');
  const text = `${kMessage} ${kLink}`;
  await SocialUIUtils.shareWithMail('Me & you', kMessage, kLink);
  expect(read()).toEqual(['mailto:?', { subject: 'Me & you', body: text }]);
  await SocialUIUtils.shareWithSms(kMessage, kLink);
  expect(read()).toEqual([sms, { body: text }]);
  await SocialUIUtils.shareWithWhatsApp(kMessage, kLink);
  expect(read()).toEqual(['whatsapp://send?', { text }]);
});
