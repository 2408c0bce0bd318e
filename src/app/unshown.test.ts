import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { launch, phone } from '../../tools/test/player';

afterAll(phone.server.close);

it('says what a popup, a tab and a section of home lack that are registered and would never show', async () => {
  const { app } = await launch();
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  const { ScheduledPopupLocalConfig, scheduledPopups } = await import('@/ui/popups/ScheduledPopupLocalConfig');
  const { ScheduledPopup } = await import('@/ui/popups/ScheduledPopup');
  const { popupContents } = await import('@/ui/popups/first-use/popupContents');
  const { routes } = await import('@/shell/navigation/routes');
  const { generateHomeNavigatorConfig } = await import('@/shell/tabs/generateHomeNavigatorConfig');
  const popup = { config: {}, show: () => {} };
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({ key: ScheduledPopup.FTUE, ...popup }),
  );
  popupContents.register({ TipFtue: { group: 'News', show: () => {} } } as object);
  routes.register('Home', { Inbox: { load: async () => ({ default: () => null }) } });
  const { routes: tabs } = generateHomeNavigatorConfig({ screenWidth: 390, isGuildsEnabled: true });
  expect(Object.keys(tabs)).not.toContain('Inbox');
  const { featureSections } = await import('@/features/games-list');
  featureSections.register({ type: 'Tips' as never, isShown: () => true, Cell: () => null, height: 100 });
  await app.get(DomainStoreTypes.Game).whenInitialized;
  expect(app.get(ScreenStoreTypes.GameList).sections.map(({ key }) => key)).not.toContain('Tips');
  await Promise.resolve();
  expect(error.mock.calls).toEqual([
    ['FTUE never shows', expect.stringContaining('PopupGroup.ts')],
    ['TipFtue never shows', expect.stringContaining('builtInConfigs.ts')],
    ['Tab Inbox never shows', expect.stringContaining('homeTabs.ts')],
    ['Section Tips never shows', expect.stringContaining('homeCards.ts')],
  ]);
});
