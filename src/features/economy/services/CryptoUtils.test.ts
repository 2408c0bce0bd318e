import { afterEach, expect, it, vi } from 'vitest';
import { unseal } from '@simulator/server/sealed';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CryptoUtils } from './CryptoUtils';

afterEach(() => {
  vi.useRealTimers();
  TimeUtils.serverDateReceived(new Date());
});

it.each(['', 'x'.repeat(7), 'x'.repeat(8), 'ä🐙'])('can be read by the server: %j', text => {
  const payload = { t: text };
  const sealed = [CryptoUtils.encryptData(payload), CryptoUtils.encryptData(payload)];
  expect(sealed.map(unseal)).toEqual([payload, payload]);
  expect(sealed[0]).not.toBe(sealed[1]);
  const length = Buffer.byteLength(JSON.stringify(payload));
  // The vector, then whole blocks: a full last one is followed by one of padding.
  expect(Buffer.from(sealed[0]!, 'base64')).toHaveLength(16 + 16 * (Math.floor(length / 16) + 1));
});

it('takes the day from the server, whatever the device believes', () => {
  vi.useFakeTimers({ now: new Date('2001-01-01T12:00:00Z') });
  TimeUtils.serverDateReceived(new Date('2026-03-10T23:59:59Z'));
  const before = CryptoUtils.getAESKey();
  vi.advanceTimersByTime(2000);
  expect(CryptoUtils.getAESKey()).not.toEqual(before);
  const sealed = CryptoUtils.encryptData({ a: 1 });
  vi.setSystemTime(new Date('2026-03-10T23:59:58Z'));
  expect(unseal(sealed)).toEqual({ a: 1 });
});
