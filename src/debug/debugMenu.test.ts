// @vitest-environment jsdom
import axios from 'axios';
import { beforeEach, expect, it, vi } from 'vitest';
import { LogSource } from '@/core/remote-logs/LogSource';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { launch, phone, signInAs, type Stores } from '../../tools/test/player';
import { showApp } from '../../tools/test/showApp';
import { kMaxRecentDebugSections } from './DebugMenuScreenStore';

// The DOM's own requests do not leave its page.
axios.defaults.adapter = 'http';

beforeEach(() => phone.reset());

async function openMenu(build: object = {}) {
  const stores = await launch(native => Object.assign(native.RNBuildConfig!, build));
  const menu = stores.app.get(ScreenStoreTypes.Debug);
  await menu.buildSections();
  return { ...stores, menu };
}

const builds = ['lrm1', 'lrm2', 'lrm3'].flatMap(edition => ['ios', 'android'].map(platform => ({ edition, platform })));
it.each(builds)('builds every section of $edition on $platform, whoever is there', async build => {
  const { menu, ...stores } = await openMenu(build);
  const failed = () =>
    menu.sections.filter(({ data }) => data.some(({ title }) => title === 'This section could not be built'));
  expect(failed()).toEqual([]);
  const titles = menu.sections.map(({ title }) => title);
  expect(new Set(titles).size).toBe(titles.length);
  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  await menu.buildSections();
  expect(failed()).toEqual([]);
});

it('remembers the sections used last, over a restart too', async () => {
  const now = vi.spyOn(Date, 'now');
  const { menu } = await openMenu();
  const titles = menu.sections.slice(0, kMaxRecentDebugSections + 1).map(({ title }) => title);
  for (const [index, title] of [...titles, titles[1]!].entries()) {
    now.mockReturnValue(1000 + index);
    menu.updateRecentSections(title);
  }
  now.mockRestore();
  const [, again, ...others] = titles;
  const expected = [again, ...others.toReversed()];
  expect(menu.recentlyUsedSections.map(({ title }) => title)).toEqual(expected);
  expect(menu.recentlyUsedSectionKeys.size).toBe(kMaxRecentDebugSections);
  await vi.waitFor(async () => expect(await phone.plainTexts()).toContain(again));
  const { menu: restarted } = await openMenu();
  expect(restarted.recentlyUsedSections.map(({ title }) => title)).toEqual(expected);
});

it('opens before anybody has signed in', async () => {
  const { app, arrivesAt } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  const { showDebugMenu } = app.get(DomainStoreTypes.Debug);
  showDebugMenu();
  await arrivesAt('DebugMenu');
});

it('leaves nothing of its switches to a players’ build', async () => {
  const fields = { Value: { AppHistory: 0 } };
  await phone.turn('Configuration', 'Key', { name: 'LogServiceSampleRates', fields });
  const switches = ({ app }: Stores) => ({
    drafts: app.get(DomainStoreTypes.Challenges),
    history: app.get(ScreenStoreTypes.AppHistory),
    minigames: app.get(DomainStoreTypes.MinigameEventsMock),
    season: app.get(DomainStoreTypes.SeasonPassMock),
  });
  const statesOf = async (stores: Stores) => {
    const { drafts, history, minigames, season } = switches(stores);
    await Promise.all([drafts, history, minigames, season].map(store => store.whenInitialized));
    const isFollowed = stores.app.get(DomainStoreTypes.Log).isLogAllowed(LogSource.AppHistory);
    return [drafts.activeChallengeStatus, isFollowed, minigames.isMockDataEnabled, season.isEnabled];
  };
  const developers = await launch();
  await signInAs(developers, 'Maya', AuthenticationMethod.Facebook);
  await developers.app.get(DomainStoreTypes.Config).fetch();
  const { drafts, history, minigames, season } = switches(developers);
  drafts.toggleActiveChallengeStatus();
  history.setDebugModeEnabled(true);
  minigames.toggleMock(true);
  season.toggleDebugMode();
  expect(await statesOf(developers)).toEqual(['Draft', true, true, true]);
  expect(await statesOf(await launch())).toEqual(['Draft', true, true, true]);
  const players = await launch(native => Object.assign(native.RNBuildConfig!, { buildType: 'release' }));
  expect(await statesOf(players)).toEqual(['Published', false, false, false]);
});

it('does not exist in the builds that players get', async () => {
  const { app } = await launch(native => Object.assign(native.RNBuildConfig!, { buildType: 'release' }));
  const { routes } = await import('@/shell/navigation/routes');
  expect(app.get(DomainStoreTypes.Debug).supportsDebugMenu).toBe(false);
  expect(Object.keys({ ...routes.below('LoggedIn'), ...routes.below('NotLoggedIn') }).join()).not.toContain('Debug');
});
