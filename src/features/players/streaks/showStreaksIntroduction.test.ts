// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { play, playAs } from '../../../../tools/test/players';

phone.addFeatures('inbox');

it('leaves a message in the inbox, which speaks the player’s language of the day', async () => {
  await playAs('Maya');
  const { showStreaksIntroduction } = await import('./showStreaksIntroduction');
  showStreaksIntroduction();
  await pass(1000);
  killApp();
  const { app } = await play();
  const title = () => app.get(DomainStoreTypes.Inbox).messages.get('StreaksFTUEDialog')?.title;
  expect(title()).toBe('Play streaks are here');
  const { setupi18n } = await import('@/core/text/translations');
  await setupi18n('fr-FR');
  expect(title()).toBe('Voici les séries de jeu');
  await setupi18n('en-US');
});
