import { observable, runInAction } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { SeasonPassHudAlertState as Alert } from '../models/SeasonPassHudState';
import { ShownAlert } from './ShownAlert';

const { ClaimRewards, Default, NewGoals } = Alert;

vi.mock('../taxonomy/SeasonPassTaxonomy', () => ({ SeasonPassTaxonomy: { trackHudCellView() {} } }));
beforeEach(() => void vi.useFakeTimers());

function wear(alert: Alert, { isKnown = true } = {}) {
  const world = observable({ alert, isHome: true, isKnown });
  const markSeenNewGoalsHudState = vi.fn(() => runInAction(() => void (world.alert = Default)));
  const screens = {
    hudAlerts: { noteShown() {} },
    get hudAlertState() {
      return world.alert;
    },
    markSeenNewGoalsHudState,
  };
  const navigation = {
    get isOnGameList() {
      return world.isHome;
    },
  };
  const economy = {
    get hasFetchedInventorySinceColdLaunch() {
      return world.isKnown;
    },
  };
  DependencyContainer.override(ScreenStoreTypes.SeasonPass, screens as never);
  DependencyContainer.override(ServiceTypes.Navigation, navigation as never);
  DependencyContainer.override(DomainStoreTypes.Economy, economy as never);
  DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true } as never);
  const shown = new ShownAlert();
  shown.follow();
  const change = (to: Partial<typeof world>) => {
    runInAction(() => Object.assign(world, to));
    return [shown.alert, shown.run];
  };
  return { change, markSeenNewGoalsHudState, shown };
}

it('keeps a new ribbon for the player’s return, and unrolls none that they have seen', () => {
  const { change } = wear(ClaimRewards);
  expect(change({ isHome: false })).toEqual([ClaimRewards, 1]);
  expect(change({ alert: Default })).toEqual([ClaimRewards, 1]);
  expect(change({ alert: ClaimRewards })).toEqual([ClaimRewards, 1]);
  expect(change({ isHome: true })).toEqual([ClaimRewards, 1]);
  expect(change({ isHome: false, alert: Alert.ClaimGoals })).toEqual([ClaimRewards, 1]);
  expect(change({ isHome: true })).toEqual([Alert.ClaimGoals, 2]);
});

it('takes new goals for seen when the player leaves them, not when something else calls', () => {
  const { change, markSeenNewGoalsHudState } = wear(NewGoals);
  change({ alert: ClaimRewards });
  change({ alert: NewGoals });
  expect(markSeenNewGoalsHudState).not.toHaveBeenCalled();
  change({ isHome: false });
  expect(markSeenNewGoalsHudState).toHaveBeenCalled();
  expect(change({ isHome: true })).toEqual([Default, 4]);
});

it('waits at a launch to know whether there are rewards, but not for ever', () => {
  const { change, shown } = wear(NewGoals, { isKnown: false });
  expect(shown.run).toBe(0);
  expect(change({ alert: ClaimRewards, isKnown: true })).toEqual([ClaimRewards, 1]);
  const other = wear(NewGoals, { isKnown: false });
  vi.advanceTimersByTime(5000);
  expect(other.shown.alert).toBe(NewGoals);
});
