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

/** A collection that the server has for Maya. */
const kOrbit = '901';
/** The one that lets players collect for all others. */
const kMockEvent = 888_871;
const sample = {
  collection_coins: { coin: { product_type: 'consumable' } },
  items: { sticker_zoom: { product_type: 'sticker', unlocked: true, cost: { coin: 5 } } },
  capstone: { tileset_comet: { product_type: 'tileset' } },
  started_at: 1,
  expiry_at: 4e9,
};
const message = { id: 'DebugSample', title: { en: 'A sample' }, startTimestamp: 1, endTimestamp: 4e12 };

it('leaves nothing of its switches to a players’ build', async () => {
  const fields = { Value: { AppHistory: 0 } };
  await phone.turn('Configuration', 'Key', { name: 'LogServiceSampleRates', fields });
  const switches = ({ app }: Stores) => ({
    collections: app.get(DomainStoreTypes.Collections),
    drafts: app.get(DomainStoreTypes.Challenges),
    history: app.get(ScreenStoreTypes.AppHistory),
    inbox: app.get(DomainStoreTypes.Inbox),
    minigames: app.get(DomainStoreTypes.MinigameEventsMock),
    season: app.get(DomainStoreTypes.SeasonPassMock),
  });
  const statesOf = async (stores: Stores) => {
    const { collections, drafts, history, inbox, minigames, season } = switches(stores);
    await Promise.all([collections, drafts, history, inbox, minigames, season].map(store => store.whenInitialized));
    const samples = [
      collections.getCollectionById('sample'),
      drafts.getChallengeById(kMockEvent),
      inbox.messages.has(message.id),
    ];
    const isFollowed = stores.app.get(DomainStoreTypes.Log).isLogAllowed(LogSource.AppHistory);
    const areOn = [isFollowed, minigames.isMockDataEnabled, season.isEnabled, ...samples.map(Boolean)];
    return [drafts.activeChallengeStatus, ...areOn];
  };
  const developers = await launch();
  await signInAs(developers, 'Maya', AuthenticationMethod.Facebook);
  await developers.app.get(DomainStoreTypes.Config).fetch();
  const { collections, drafts, history, inbox, minigames, season } = switches(developers);
  drafts.toggleActiveChallengeStatus();
  history.setDebugModeEnabled(true);
  minigames.toggleMock(true);
  season.toggleDebugMode();
  drafts.debugHandleFetchChallengesSuccess(minigames.createNewEventResponse());
  collections.addMockCollectionFromDebug({ sample } as never);
  inbox.pushToInbox(message);
  const isOrbitWhole = ({ app }: Stores) =>
    app.get(DomainStoreTypes.Collections).getCollectionById(kOrbit)?.isCapstoneUnlocked;
  await vi.waitFor(() => expect(isOrbitWhole(developers)).toBe(false));
  collections.debugSetAllItemStatus(collections.getCollectionById(kOrbit)!, true);
  const allOn = ['Draft', true, true, true, true, true, true];
  expect(await statesOf(developers)).toEqual(allOn);
  const restarted = await launch();
  expect(await statesOf(restarted)).toEqual(allOn);
  expect(isOrbitWhole(restarted)).toBe(true);
  const players = await launch(native => Object.assign(native.RNBuildConfig!, { buildType: 'release' }));
  expect(await statesOf(players)).toEqual(['Published', false, false, false, false, false, false]);
  await vi.waitFor(() => expect(isOrbitWhole(players)).toBe(false));
});

it('does not exist in the builds that players get', async () => {
  const { app } = await launch(native => Object.assign(native.RNBuildConfig!, { buildType: 'release' }));
  const { routes } = await import('@/shell/navigation/routes');
  expect(app.get(DomainStoreTypes.Debug).supportsDebugMenu).toBe(false);
  expect(Object.keys({ ...routes.below('LoggedIn'), ...routes.below('NotLoggedIn') }).join()).not.toContain('Debug');
});
