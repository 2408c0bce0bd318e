import { observable, runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { SeasonPassHudOverrideState as Override } from '../models/SeasonPassHudState';
import { HudAlerts, HudState } from './HudAlerts';

const season = {
  currentSeasonRewardClaimables: [{}, {}],
  daysBeforeEndingSoon: [3, 1],
  hasActiveChallenge: true,
  secondsUntilOverrideHudState: 60,
  timeLeftInCurrentSeason: 2 * kDayInMillis,
};

/** Goals to claim and new ones, and two rewards. */
function begin(state = new HudState(), isTourDue = false) {
  const data = [{ hasNewGoals: true, isNew: true, markSeen() {} }];
  const goals = {
    sections: [{ data }],
    sectionsInReach: [{ data }],
    showNewChallengesAlert: true,
    showClaimableGoalsAlert: true,
  };
  DependencyContainer.override(ScreenStoreTypes.PersonalGoals, goals as never);
  DependencyContainer.override(DomainStoreTypes.PersonalGoals, { hasHydratedChallenges: true } as never);
  const app = observable({ appState: ApplicationState.Active as ApplicationState });
  const alerts = new HudAlerts(
    { hudState: state },
    { hasClaimableRewards: true } as never,
    { shouldShowSeasonPassIntroFtue: isTourDue },
    season as never,
    { hasFetchedInventorySinceColdLaunch: true } as never,
    app as never,
    { isEnabled: false } as never,
  );
  return { alerts, app, state };
}

it('shows goals for a while when rewards have waited for long, and then the rewards again', () => {
  const { alerts, state } = begin();
  alerts.noteRewards(2);
  alerts.tryAdvanceHudOverrideState();
  expect([state.hudOverrideState, alerts.hudAlertState]).toEqual([Override.NoOverride, 'claim_rewards']);
  state.lastRewardTimestamp -= kDayInMillis;
  const shown = Array.from({ length: 4 }, () => {
    alerts.tryAdvanceHudOverrideState();
    return alerts.hudAlertState;
  });
  expect(shown).toEqual(['new_goals', 'claim_goals', 'claim_rewards', 'claim_rewards']);
  expect([state.hudOverrideState, state.lastRewardTimestamp, alerts.shouldShowHudBannerEndingSoon]).toEqual([
    0,
    0,
    true,
  ]);
});

it('goes one step further with each return, also after the app was closed, and leaves out none', () => {
  const kept = new HudState();
  kept.lastRewardTimestamp = Date.now() - kDayInMillis;
  const { alerts, app } = begin(kept);
  alerts.follow();
  const shown = [alerts.hudAlertState];
  const leave = () => {
    alerts.noteShown();
    runInAction(() => (app.appState = ApplicationState.Background));
    // The ribbon of new goals has been seen.
    if (shown.at(-1) === 'new_goals') alerts.markSeenNewGoalsHudState();
    // Home is drawn again, and nobody looks.
    alerts.noteShown();
  };
  leave();
  runInAction(() => (app.appState = ApplicationState.Active));
  shown.push(alerts.hudAlertState);
  leave();
  const later = begin(kept);
  later.alerts.follow();
  shown.push(later.alerts.hudAlertState);
  expect(shown).toEqual(['new_goals', 'claim_goals', 'claim_rewards']);
});

it('calls newcomers for a goal first: there the tour begins', () => {
  expect(begin(undefined, true).alerts.hudAlertState).toBe('claim_goals');
});
