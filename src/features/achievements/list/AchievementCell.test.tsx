// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementModel } from '../models/AchievementModel';
import { AchievementCell } from './AchievementCell';

it('explains the clock of a card that opens nothing', () => {
  const setCurrentTooltipCellKey = vi.fn();
  DependencyContainer.override(DomainStoreTypes.Achievements, {})
    .override(DomainStoreTypes.Config, { getValue: () => [3] } as never)
    .override(ScreenStoreTypes.Achievement, { setCurrentTooltipCellKey, shouldShowNewAchievementBadge: () => false });
  const achievement = new AchievementModel();
  achievement.id = 3;
  achievement.update({
    status: 'active',
    tiers: [{ index: 1, title: { en: 'Bookworm' }, target_score: 5, cumulative_target_score: 5 }],
  });
  const model = new AchievementCardModel(achievement.getTier(1)!, achievement);
  render(<AchievementCell model={model} cellKey="all_3" cellIndex={1} numColumns={2} listWidth={360} />);
  const clock = screen.getByLabelText(loc('lrm3_achievement_lifetime_tutorial_tooltip'));
  // Browsers hand no taps to what stands in a disabled button.
  expect(clock.closest(':disabled')).toBeNull();
  act(() => void fireEvent.click(clock));
  expect(setCurrentTooltipCellKey).toHaveBeenCalledWith('all_3');
});
