import { afterAll, expect, it, vi } from 'vitest';
import type { ReactElement } from 'react';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { disturb, mend, play as playGame } from '../../../../tools/test/players';
import { SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';

phone.addFeatures('personal-goals', 'inbox');
afterAll(phone.server.close);

async function launch(name = 'Maya') {
  const game = await playGame(name);
  // Dialogs load when they are due, which no clock of a test can wait for.
  await loadedWithTexts(import('./turnDialogs'));
  await pass(20 * kSecondInMillis);
  const { app } = game;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const shown = () =>
    dialogs.dialogsOnScreen.map(({ render }) => {
      const { props, type } = render() as ReactElement<Record<string, unknown>>;
      const { name, type: observed } = type as unknown as { name?: string; type?: { name: string } };
      return { name: name ?? observed?.name, props };
    });
  return {
    ...game,
    shown,
    /** What home tells the player of their seasons. */
    async atHome(): Promise<unknown[]> {
      const asking = app
        .get(ScreenStoreTypes.ScheduledPopup)
        .getPopupsForEvent(PopupSurfacingEvent.SeasonPassRollover, 'GameList');
      await pass(10 * kSecondInMillis);
      for (const { show, uniqueKey } of await asking) if (uniqueKey.startsWith('SeasonPassSeason')) void show();
      await pass(5 * kSecondInMillis);
      return shown().map(({ name }) => name);
    },
    names: () => shown().map(({ name }) => name),
    close: async () => {
      await Promise.all([dialogs.dismissAll(), pass(5 * kSecondInMillis)]);
    },
    season: app.get(DomainStoreTypes.SeasonPass),
    messages: () => [...app.get(DomainStoreTypes.Inbox).messages.keys()].filter(id => id.startsWith('SeasonPass')),
  };
}

/** She has seen the season begin. */
async function play() {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  return launch();
}

it('tells of the end with what was left, then of the next season, each once', async () => {
  const game = await play();
  expect(await game.atHome()).toEqual([]);
  turn('Season', 'Gap after a season', 'a minute');
  turn('Season', 'End the season', null);
  await pass(35 * kSecondInMillis);
  expect(await game.atHome()).toEqual(['SeasonPassEndDialog']);
  const { mysteryBoxRewardsData, season } = game.shown()[0]!.props as Record<string, { id?: number }>;
  expect([season?.id, mysteryBoxRewardsData]).toEqual([9501, expect.anything()]);
  await game.close();
  expect(await game.atHome()).toEqual([]);

  await pass(2 * kMinuteInMillis);
  expect(await game.atHome()).toEqual(['SeasonPassStartDialog']);
  expect(game.messages()).toEqual(['SeasonPassStartDialog9502']);
  const { imageUrl } = game.app.get(DomainStoreTypes.Inbox).messages.get('SeasonPassStartDialog9502')!;
  expect(imageUrl).toMatch(/badge_season_blooms@\dx\.png$/);
  await game.close();
  killApp();
  expect(await (await launch()).atHome()).toEqual([]);
});

it('leaves the offer of a season’s start to the player, and then opens the path', async () => {
  await play();
  killApp();
  turn('Season', 'Has the VIP side', false);
  turn('Season', 'Gap after a season', 'none');
  turn('Season', 'End the season', null);
  const game = await launch();
  const { app, season } = game;
  season.markSeasonEnded(season.lastSeasonPassChallenge);
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');
  expect(await game.atHome()).toEqual(['SeasonPassStartDialog']);
  const [start] = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen;
  const { showVIPUnlockDialog } = app.get(ScreenStoreTypes.SeasonPass);
  void start!.dismiss(showVIPUnlockDialog(SeasonPassPurchaseDialogTaxonomy.StartOfSeasonPurchase));
  await loadedWithTexts(import('../sale/saleDialogs'));
  await pass(10 * kSecondInMillis);
  expect([game.names(), navigate.mock.calls]).toEqual([['SeasonPassVipPurchaseLegacyDialog'], []]);
  await game.close();
  expect(navigate).toHaveBeenCalledOnce();
});

it('tells of both after a launch, also when the claim fails', async () => {
  await play();
  killApp();
  turn('Season', 'Gap after a season', 'none');
  turn('Season', 'End the season', null);
  disturb('POST hubix/inventory_items/claim', 503);
  const game = await launch();
  expect(await game.atHome()).toEqual(['SeasonPassEndDialog']);
  expect(game.shown()[0]!.props.mysteryBoxRewardsData ?? null).toBeNull();
  mend();
  await game.close();
  expect(game.names()).toEqual(['SeasonPassStartDialog']);
});

it('waits with the end until the server tells what was left', async () => {
  await play();
  turn('Season', 'Gap after a season', 'a day');
  turn('Season', 'Days left', '1');
  await pass(20 * kSecondInMillis);
  killApp();
  await skip(1.1 * kDayInMillis);
  disturb('GET hubix/users/challenges', 503);
  const game = await launch();
  expect(await game.atHome()).toEqual([]);
  mend();
  await pass(kMinuteInMillis);
  expect(await game.atHome()).toEqual(['SeasonPassEndDialog']);
  expect(game.shown()[0]!.props.mysteryBoxRewardsData).toEqual(expect.anything());
});

it('keeps boxes from elsewhere for the next season until it is known whether there is one', async () => {
  await play();
  killApp();
  turn('Season', 'Gap after a season', 'a day');
  turn('Season', 'End the season', null);
  disturb('GET hubix/users/challenges', 503);
  const { app } = await launch();
  const { opensGrantedBoxes } = await import('@/features/rewards');
  expect(opensGrantedBoxes.get()()).toBe(true);
  mend();
  void app.get(DomainStoreTypes.PersonalGoals).fetchPersonalChallenges(true);
  await pass(5 * kSecondInMillis);
  expect(opensGrantedBoxes.get()()).toBe(false);
});

it('reminds players once of the last days, and once more on the last one', async () => {
  await play();
  killApp();
  await skip(3.5 * kDayInMillis);
  const later = await launch();
  expect(await later.atHome()).toEqual(['SeasonPassEndingSoonDialog']);
  expect(later.messages()).toEqual(['SeasonPassEndingSoonDialog9501']);
  await later.close();
  expect(await later.atHome()).toEqual([]);
  killApp();
  await skip(2 * kDayInMillis);
  const last = await launch();
  expect(await last.atHome()).toEqual(['SeasonPassEndingSoonDialog']);
  await last.close();
  expect(await last.atHome()).toEqual([]);
});
