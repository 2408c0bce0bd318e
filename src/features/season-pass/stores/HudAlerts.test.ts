import { expect, it } from 'vitest';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { SeasonPassHudOverrideState as Override } from '../models/SeasonPassHudState';
import { HudAlerts, HudState } from './HudAlerts';

it('shows goals for a while when rewards have waited for long, and then the rewards again', () => {
  const data = [{ hasNewGoals: true, isNew: true, markSeen() {} }];
  const goals = { sections: [{ data }], showNewChallengesAlert: true, showClaimableGoalsAlert: true };
  DependencyContainer.override(ScreenStoreTypes.PersonalGoals, goals as never);
  const state = new HudState();
  const alerts = new HudAlerts(
    state,
    { hasClaimableRewards: true } as never,
    {
      daysBeforeEndingSoon: [3, 1],
      hasActiveChallenge: true,
      secondsUntilOverrideHudState: 60,
      timeLeftInCurrentSeason: 2 * kDayInMillis,
    } as never,
    ...([{}, {}, {}] as never[] as [never, never, never]),
  );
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
