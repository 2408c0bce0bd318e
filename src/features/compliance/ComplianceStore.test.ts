import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { phone } from '../../../tools/test/player';
import { pass } from '../../../tools/test/playInMemory';
import { countOf, disturb, mend, playAs } from '../../../tools/test/players';

afterAll(phone.server.close);

const kRoute = 'POST compliance/apps/:app/accounts/:account/pin';

it('gets the player’s PIN, keeps it through a failure and forgets it with the player', async () => {
  const { app, loginStore, network } = await playAs('Maya');
  const store = app.get(DomainStoreTypes.Compliance);
  void store.fetchPin();
  await pass(1000);
  const { pin } = store;
  expect(pin).toMatch(/^\d{9,}$/);
  disturb(kRoute, 503);
  void store.fetchPin();
  await pass(60_000);
  expect(store.pin).toBe(pin);
  mend();
  network.delay = 1000;
  void store.fetchPin();
  void loginStore.attemptLogout();
  await pass(20_000);
  expect(store.pin).toBeUndefined();
});

it.each(['pin', 'compliance//pin', 'compliance/../users/pin', '../pin'])('asks nobody at %s', async path => {
  const { app } = await playAs('Maya');
  const before = countOf(kRoute);
  await expect(app.get(ServiceTypes.Compliance).fetchPin(path, 9101)).rejects.toThrow(`Unexpected pin path ${path}`);
  expect(countOf(kRoute)).toBe(before);
});
