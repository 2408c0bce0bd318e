import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { launchWithPopups, settled } from '../../../../tools/test/popups';
import { PopupGroup } from '../PopupGroup';
import { PopupContentKey } from './PopupContentKey';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function start(...how: Parameters<typeof launchWithPopups>) {
  const popups = await launchWithPopups(...how);
  const error = vi.spyOn(popups.app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  const { PopupEventsLocalConfig } = await import('./PopupEventsLocalConfig');
  const { popupContents } = await import('./popupContents');
  return { ...popups, error, PopupEventsLocalConfig, popupContents };
}

it('knows every popup, and shows none before its feature has filled it in', async () => {
  const { error, PopupEventsLocalConfig, popupContents } = await start();
  const keys = Object.values(PopupContentKey);
  await expect(PopupEventsLocalConfig.getPopupsToShow(keys)).resolves.toEqual([]);
  expect(error).not.toHaveBeenCalled();

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const show = () => {};
  popupContents.register({
    VisionFtue: { group: PopupGroup.Owed, show },
    AfterTurnUX: { group: PopupGroup.Owed, show, shouldShow: async () => true },
    HeatMapFtue: { group: PopupGroup.Owed, show, shouldShow: () => Promise.reject(new Error('broken')) },
    BonusTilesFtue: {
      group: PopupGroup.Owed,
      show,
      shouldShow: () => new Promise(resolve => setTimeout(resolve, 2001, true)),
    },
  });
  const asked = [...keys, 'of a later version' as PopupContentKey].reverse();
  const answer = PopupEventsLocalConfig.getPopupsToShow(asked);
  await vi.advanceTimersByTimeAsync(2500);
  vi.useRealTimers();
  await expect(answer).resolves.toEqual(['AfterTurnUX', 'VisionFtue']);
  await PopupEventsLocalConfig.getPopupsToShow(asked.slice(0, 1), false);
  expect(error).toHaveBeenCalledExactlyOnceWith(
    'PopupEventsLocalConfig.shouldShowPopups',
    'missing config for of a later version',
  );
});

it.each(['dev', 'release'])('a popup of the board shows nowhere else, in a %s build', async buildType => {
  const call = vi.fn();
  const { error, goTo, dialogUIStore, PopupEventsLocalConfig } = await start(native => {
    Object.assign(native.RNBuildConfig!, { buildType });
    native.RNGameboardBridge = { call };
  });
  const show = PopupEventsLocalConfig.showGameboardPopup(PopupContentKey.VisionFtue);
  await goTo('GameList');
  await show();
  expect(dialogUIStore.isShowingDialog).toBe(buildType === 'dev');
  expect(error).toHaveBeenCalledTimes(buildType === 'dev' ? 0 : 1);
  expect(call).not.toHaveBeenCalled();
  await goTo('Gameboard');
  await show();
  expect(call).toHaveBeenCalledExactlyOnceWith('PopupEvent.ShowPopup', '{"popupKey":"VisionFtue"}');
});

it('is counted by moment and popup', async () => {
  const { app, goTo } = await start();
  const { PopupEventsTaxonomy } = await import('./PopupEventsTaxonomy');
  const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count').mockReturnValue();
  await goTo('GameList');
  PopupEventsTaxonomy.trackPopup('OnAfterTurn', 'AfterTurnUXFirstMove', { value: 2 });
  await settled();
  const kingdom = 'on_after_turn';
  const phylum = 'after_turn_ux_first_move';
  const counted = count.mock.calls.filter(([{ counter }]) => counter === 'popup_manager');
  expect(counted).toEqual([[{ counter: 'popup_manager', class: 'view', kingdom, phylum, value: 2 }]]);
});
