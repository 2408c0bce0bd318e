// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { SeasonRewardType } from '@/features/challenges';
import { SeasonPassRewardStatus as Status } from '../../models/SeasonPassRewardStatus';
import { SeasonPassRewardLockCell } from './SeasonPassRewardLockCell';

it('opens once the climb is there and the reward is the player’s to have', () => {
  const playSound = vi.fn(() => Promise.resolve());
  const seasonPassAnimationHelper = observable({ currentDisplayUnlockedLevel: 3, isAnimationInProgress: true });
  DependencyContainer.override(ServiceTypes.Sound, { playSound } as never);
  DependencyContainer.override(ScreenStoreTypes.SeasonPass, { seasonPassAnimationHelper } as never);
  const lock = (status: Status) => (
    <SeasonPassRewardLockCell level={5} rewardType={SeasonRewardType.VIP} status={status} />
  );
  const { rerender } = render(lock(Status.Locked));
  // The level is reached, and the path has yet to show it.
  rerender(lock(Status.Unlocked));
  expect(playSound).not.toHaveBeenCalled();
  act(() => {
    runInAction(() => (seasonPassAnimationHelper.currentDisplayUnlockedLevel = 5));
  });
  expect(playSound.mock.calls).toEqual([[Sound.UnlockLockClick]]);

  // Without the VIP side the climb changes nothing, but buying it does.
  runInAction(() => (seasonPassAnimationHelper.currentDisplayUnlockedLevel = 3));
  const later = render(lock(Status.Locked));
  const cutShort = render(lock(Status.Unlocked));
  act(() => {
    runInAction(() =>
      Object.assign(seasonPassAnimationHelper, { currentDisplayUnlockedLevel: 9, isAnimationInProgress: false }),
    );
  });
  expect(playSound).toHaveBeenCalledTimes(1);
  expect(cutShort.container.childElementCount).toBe(0);
  later.rerender(lock(Status.Claimable));
  expect(playSound).toHaveBeenCalledTimes(2);
});
