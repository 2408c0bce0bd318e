// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import PersonalGoalsListTooltipDialog from './PersonalGoalsListTooltipDialog';

// The text stands in for the whole panel and drops its children, so an empty object is enough as
// the goal. Whether the text is found tells whether the dialog is open.
vi.mock('./PersonalGoalsListGameboardDialogContainer', () => ({
  PersonalGoalsListGameboardDialogContainer: () => 'Play 5 long words',
}));

// With false the game ends while the reminder is open, and it must go; with true the game was over
// before it opened, and it must stay.
it.each([false, true])('leaves the result in sight, and stays where it comes after that: %s', async isAfterEnd => {
  vi.useFakeTimers();
  const dialogUIStore = new DialogUIStore();
  const board = observable({ attachedGame: { isGameOver: isAfterEnd } });
  DependencyContainer.override(ServiceTypes.Logging, { leaveBreadcrumb() {} } as never)
    .override(DomainStoreTypes.Analytics, { count() {} } as never)
    .override(ScreenStoreTypes.Dialog, dialogUIStore)
    .override(ScreenStoreTypes.PersonalGoals, { goalToRemindOf: {}, noteReminder() {} } as never)
    .override(ScreenStoreTypes.Gameboard, board as never);
  render(<DialogHost />);
  dialogUIStore.show(() => <PersonalGoalsListTooltipDialog />);
  // Both waits together make 2 seconds, well short of the 5 after which the reminder goes by
  // itself. A disappearance is therefore due to the game's end.
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Play 5 long words')).not.toBeNull();

  // Changes nothing in the run where the game was already over.
  runInAction(() => (board.attachedGame.isGameOver = true));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Play 5 long words') !== null).toBe(isAfterEnd);
  vi.useRealTimers();
});
