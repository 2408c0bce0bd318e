import { afterAll, afterEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { launch, phone } from '../../../../tools/test/player';
import { kLifetimeInDays, PopupContentConfigModel } from './PopupContentConfigModel';
import { PopupContentKey } from './PopupContentKey';
import { PopupTriggerConfigModel } from './PopupTriggerConfigModel';
import { PopupTriggerKey } from './PopupTriggerKey';

afterAll(phone.server.close);
afterEach(() => void vi.useRealTimers());

it('a moment brings popups again once its cooldown is over', () => {
  vi.useFakeTimers({ now: kDayInMillis });
  const config = new PopupTriggerConfigModel({ cooldownMins: 2 });
  expect([0, kDayInMillis - 120_000, kDayInMillis - 120_001].map(time => config.canTrigger(time))).toEqual([
    true,
    false,
    true,
  ]);
  expect(new PopupTriggerConfigModel()).toMatchObject({ cooldownMins: 5, popupPriority: [] });
});

it.each([
  ['once a day', { occurrences: 1, days: 1 }, ['capped', 'open']],
  ['twice a day', { occurrences: 2, days: 1 }, ['open', 'open']],
  ['once in a life', { occurrences: 1, days: kLifetimeInDays }, ['capped', 'capped']],
  ['once a run of the app', { occurrences: 1, days: 0 }, ['capped', 'capped']],
])('a popup that may show %s', (_often, limit, expected) => {
  const config = PopupContentConfigModel.fromJson({ limit });
  const later = [kDayInMillis - 1, kDayInMillis];
  expect(later.map(time => config.limitStatus(1, 1, 1 + time))).toEqual(expected);
});

it('the servers change single values, and none that makes no sense', async () => {
  const { app } = await launch();
  const store = app.get(DomainStoreTypes.PopupEvents);
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  const { OnAfterTurn, OnColdLaunch, OnSeasonPassRollover } = PopupTriggerKey;
  const { AfterTurnUX, VisionFtue } = PopupContentKey;
  expect(store.debugPopupTriggersSource).toBe('local');
  app
    .get(DomainStoreTypes.Optimization)
    .getOptimization('PopupEvents')
    .updateVariables({
      triggers: { [OnAfterTurn]: { popupPriority: 'broken' }, [OnColdLaunch]: { cooldownMins: 1 } },
      popups: { [AfterTurnUX]: { minMoves: 3 } },
    });
  expect(store.debugPopupTriggersSource).toBe('storage');
  expect(store.getConfigForTrigger(OnColdLaunch)).toMatchObject({
    cooldownMins: 1,
    popupPriority: ['NuxStartGameDialog', 'TapjoyRewardGranted'],
  });
  expect(store.getConfigForTrigger(OnAfterTurn).popupPriority).toHaveLength(9);
  expect(error).toHaveBeenCalled();
  expect(store.getConfigForContent(AfterTurnUX)).toMatchObject({ minMoves: 3, bypassTriggerCooldown: true });
  const { kDefaultPopupContentConfig, kDefaultPopupTriggerConfig } = await import('./builtInConfigs');
  expect(store.getConfigForContent(VisionFtue)).toBe(kDefaultPopupContentConfig);
  expect(store.getConfigForTrigger(OnSeasonPassRollover)).toBe(kDefaultPopupTriggerConfig);
});
