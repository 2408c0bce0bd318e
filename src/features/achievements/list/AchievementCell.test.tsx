// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementModel } from '../models/AchievementModel';
import { AchievementCell } from './AchievementCell';

// The first run leaves tier 2 active, so the card has no press of its own. The second completes
// it, which makes the whole card a button, and the clock must stay outside that too.
it.each(['opens nothing', 'opens its tiers'])('explains the clock of a card that %s', what => {
  const setCurrentTooltipCellKey = vi.fn();
  // Config answers [3] whatever it is asked for, so the achievement with id 3 counts as lifetime
  // and gets its clock. The screen has no currentTooltipCellKey, so a tap sends the cell's key
  // rather than undefined.
  DependencyContainer.override(DomainStoreTypes.Achievements, {})
    .override(DomainStoreTypes.Config, { getValue: () => [3] } as never)
    .override(ScreenStoreTypes.Achievement, { setCurrentTooltipCellKey, shouldShowNewAchievementBadge: () => false });
  const achievement = new AchievementModel();
  achievement.id = 3;
  achievement.update({
    status: 'active',
    tiers: [1, 2].map(index => ({ index, title: { en: 'Bookworm' }, target_score: 5, cumulative_target_score: 5 })),
  });
  const tier = achievement.getTier(2)!;
  if (what === 'opens its tiers') tier.markComplete(new Date());
  const model = new AchievementCardModel(tier, achievement);
  // With cellIndex 1 the tutorial timer does not start, so the call expected below can come only
  // from the tap.
  render(<AchievementCell model={model} cellKey="all_3" cellIndex={1} numColumns={2} listWidth={360} />);
  const clock = screen.getByLabelText(loc('lrm3_achievement_lifetime_tutorial_tooltip'));
  // A disabled button takes the taps, and any button hides from screen readers what stands in it.
  expect(clock.parentElement!.closest('button')).toBeNull();
  act(() => void fireEvent.click(clock));
  expect(setCurrentTooltipCellKey).toHaveBeenCalledWith('all_3');
});
