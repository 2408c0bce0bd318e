import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { controls } from '@simulator/server/control';
import { disturb, phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import { readGiftLink } from './GiftLink';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function start() {
  const played = await playAs();
  await pass(2000);
  const { claimGift } = await import('./claimGift');
  const economyStore = played.app.get(DomainStoreTypes.Economy);
  return {
    ...played,
    economyStore,
    async claim(qv_grant_id: string, link?: string) {
      const asked = claimGift(readGiftLink({ qv_grant_id, ...(link && { link }) }));
      await pass(20_000);
      const { packageId, error } = await asked;
      return packageId ?? error?.reason;
    },
  };
}

const kGift = 'gift_ottos_birthday';
const kGrants = 'POST hubix/packages/grant';
const lose = (fault: object) => controls['PUT faults']!({ body: { route: kGrants, ...fault } });

it('gives what the server gives, and tells why nothing came', async () => {
  const { claim, economyStore } = await start();
  const coins = economyStore.coinBalance;
  expect(await claim(kGift, `https://elsewhere.example/?qv_grant_id=${kGift}`)).toBe('unknown');
  expect([await claim(''), await claim('nobody_knows_it'), await claim('gift_last_winter')]).toEqual([
    'unknown',
    'expired',
    'expired',
  ]);
  expect([await claim('gift_first_hundred'), economyStore.coinBalance]).toEqual(['claimed', coins]);
  // However often it is asked.
  lose({ status: 0, isDone: true, times: 12 });
  expect([await claim(kGift), economyStore.coinBalance]).toEqual(['connection_error', coins + 50]);
  // The player opens the link again, as the app has told them: the gift shows.
  lose({ status: 0, isDone: true, times: 9 });
  expect([await claim(kGift), economyStore.coinBalance]).toEqual([kGift, coins + 50]);
  expect([await claim(kGift), economyStore.coinBalance]).toEqual(['claimed', coins + 50]);
});

it('shows what has come although the first answer got lost and the repeat was refused', async () => {
  const { claim, economyStore } = await start();
  const coins = economyStore.coinBalance;
  disturb({ route: kGrants, status: 0, isDone: true });
  disturb({ route: kGrants, status: 422 });
  expect([await claim(kGift), economyStore.coinBalance]).toEqual([kGift, coins + 50]);
});

it('waits no longer than ten seconds for the packages', async () => {
  const { claim, economyStore, setOnline } = await start();
  economyStore.packagesValidated = false;
  setOnline(false);
  expect(await claim(kGift)).toBe('connection_error');
});

it('counts only plain words of a link', () => {
  const link = readGiftLink({ qv_phylum: 'newsletter', qv_class: 'somebody@mail.example', qv_family: 'x'.repeat(65) });
  expect([link.campaign, link.class, link.family, link.kingdom]).toEqual(['newsletter', '', '', '']);
});
