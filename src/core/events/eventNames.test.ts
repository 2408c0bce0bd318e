import { expect, it } from 'vitest';
import { HybridAppEvents } from '../bridge/HybridAppEvents';
import { AppEvents } from './AppEvents';
import { AppLifeCycleEvent } from './AppLifeCycleEvent';
import { HudWithRewardDrawerEvent } from './HudWithRewardDrawerEvent';
import { NavigationEvent } from './NavigationEvent';
import { PyxoEvent } from './PyxoEvent';

it('no event is heard under the name of another, not even of one with an item appended', () => {
  const tables = [AppEvents, AppLifeCycleEvent, HudWithRewardDrawerEvent, HybridAppEvents, NavigationEvent, PyxoEvent];
  const names = tables.flatMap(table => [...new Set(Object.values<string>(table))]);
  const ofItems = new RegExp(`^(?:${Object.values(AppEvents).join('|')})[\\d_]`);
  expect(names.filter((name, index) => names.indexOf(name) !== index || ofItems.test(name))).toEqual([]);
});
