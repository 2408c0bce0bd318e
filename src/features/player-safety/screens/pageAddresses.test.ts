/*
 * Checks that names and pins are encoded in the addresses, that existing queries are kept, and
 * that plain http leads to an empty address.
 */
import { expect, it } from 'vitest';
import { blockListAddress, reportAddress } from './pageAddresses';

// In `A&B #1` the `&` would start another parameter and the `#` would end the query, so they
// become `%26` and `%23`.
it('keeps what players have written out of the way of the address', () => {
  const page = 'https://help.example/report?lang=';
  expect(reportAddress(page, 'fr', 'A&B #1')).toBe('https://help.example/report?lang=fr&username=A%26B%20%231');
  expect(reportAddress(page, 'fr', 'C++ & (tea)', 'guild_name')).toBe(
    'https://help.example/report?lang=fr&guild_name=C%2B%2B%20%26%20(tea)',
  );
  expect(reportAddress('http://help.example/report?lang=', 'fr', 'Jonas')).toBe('');
});

// The player's id, 42, enters the path only together with somebody to unblock.
it.each([
  ['https://web.example/list', undefined, 'https://web.example/list?pin=1%2F2'],
  ['https://web.example/list?lang=fr', undefined, 'https://web.example/list?lang=fr&pin=1%2F2'],
  ['https://web.example/list', 7, 'https://web.example/list/42?unblock_id=7&pin=1%2F2'],
  ['https://web.example/list?lang=fr', 7, 'https://web.example/list/42?lang=fr&unblock_id=7&pin=1%2F2'],
  ['http://web.example/list', 7, ''],
])('%s leads to the player’s own list, for player %s', (address, unblockId, expected) => {
  expect(blockListAddress({ address, pin: '1/2', playerId: 42, unblockId })).toBe(expected);
});
