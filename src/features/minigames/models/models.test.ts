/*
 * Checks the event models against challenges made in memory, without a server. challengeWith packs
 * a configuration and fields into a ChallengeModel, and eventWith wraps that in a MinigameEvent;
 * tests that need the record itself build the two by hand. Logging is replaced before each test by
 * a mock that is cleared first, so counts of reported errors belong to one test.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { ChallengeModel } from '@/features/challenges/models/ChallengeModel';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import type { MinigameEventConfigData } from './MinigameEvent';
import { MinigameEvent } from './MinigameEvent';
import { MinigameResourceEvent } from './MinigameResourceEvent';

const error = vi.fn();
beforeEach(() => {
  error.mockClear();
  DependencyContainer.override(ServiceTypes.Logging, { error });
});
afterAll(() => vi.useRealTimers());

/**
 * The configuration travels as JSON text under "config", so it must survive being serialised. The
 * fields are spread last and can therefore replace the id or type.
 */
const challengeWith = (config: object, fields: object = {}) => {
  const challenge = new ChallengeModel();
  const challenge_config_data = JSON.stringify({ config });
  challenge.update({ id: 6936, type: 'MinigameEventChallenge', challenge_config_data, ...fields } as never);
  return challenge;
};
const eventWith = (config: MinigameEventConfigData, fields?: object) =>
  new MinigameEvent(challengeWith(config, fields));

// Stages count from 0: with two of them, index 1 is the last one still to play and index 2 means
// that all are done.
it.each([
  ['without stages', {}, false],
  ['in its last stage', { minigame_stages: ['a', 'b'], minigame_active_stage: 1 }, false],
  ['after its last stage', { minigame_stages: ['a', 'b'], minigame_active_stage: 2 }, true],
  ['that the server calls complete', { minigame_completed: true }, true],
])('an event %s', (_when, fields, isComplete) => {
  expect(eventWith({}, fields).isComplete).toBe(isComplete);
});

it('never holds less than nothing, and every view sees a change', () => {
  const challenge = challengeWith({ resource_id: 'flip' }, { minigame_inventory_resources: { flip: -3 } });
  const event = new MinigameEvent(challenge);
  expect(event.resourceAmount).toBe(0);
  event.addResourceAmount(5);
  // Whether the sum starts from -3 or from 0, adding 5 and taking 7 ends below zero, so 0 shows
  // that the stored amount is held at the floor.
  event.addResourceAmount(-7);
  expect(challenge.minigame_inventory_resources).toEqual({ flip: 0 });
  const resourceEvent = new MinigameResourceEvent(challenge);
  // Set through one view and read through a new one: the points have to live in the challenge that
  // both share.
  resourceEvent.setEventPointsLocally('shell', 4);
  expect(new MinigameResourceEvent(challenge).getEventPointsQuantity('shell')).toBe(4);
});

it('draws only what is a colour, and says so once a configuration', () => {
  const event = eventWith({ styles: { main_color: 'url(evil)', cta_color: '#123456', theme: 'light' } });
  // Reading three times matters: the bad colour may be reported only on the first.
  for (const _ of [1, 2, 3]) expect(event.themeConfig).toMatchObject({ mainColor: '#4A21B0', ctaColor: '#123456' });
  expect(event.themeConfig.theme).toBe('light');
  expect(error).toHaveBeenCalledExactlyOnceWith('MinigameEvent', expect.stringContaining('url(evil)'));
});

it.each([
  ['https://p.example/', 'https://p.example/logo@2x.webp'],
  ['http://p.example/', undefined],
  ['javascript:alert(1)//', undefined],
  [undefined, undefined],
])('loads pictures below %s', (asset_base_url, uri) => {
  // Spreading undefined adds nothing, so the last row has no such key at all.
  expect(eventWith({ ...(asset_base_url && { asset_base_url }) }).getAssetSourceByKey('logo')?.uri).toBe(uri);
});

it('follows messages about its boards, but none that a newer record has overtaken', () => {
  const challenge = challengeWith({}, { updated_at: '2026-01-02T00:00:00Z', minigame_active_stage: 1 });
  const tell = (minigame_data: object) => challenge.handleUgdData({ modifiers: { minigame_data } });
  // A day older than the record, so its stage must not be taken.
  tell({ minigame_active_stage: 0, updated_at: '2026-01-01T00:00:00Z' });
  expect(challenge.minigame_active_stage).toBe(1);
  // Newer, so its stage counts, yet "name" and "completed" must not leak into the challenge's
  // fields.
  tell({ minigame_active_stage: 2, updated_at: '2026-01-03T00:00:00Z', completed: true, name: 'other' });
  expect(challenge).toMatchObject({ minigame_active_stage: 2, name: '', minigame_completed: undefined });
});
