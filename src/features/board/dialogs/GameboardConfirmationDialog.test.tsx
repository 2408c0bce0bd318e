// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import GameboardConfirmationDialog from './GameboardConfirmationDialog';

it('asks no more whether to give up once the opponent has', async () => {
  vi.useFakeTimers();
  const dialogUIStore = new DialogUIStore();
  const attachedGame = observable({ isGameOver: false });
  DependencyContainer.override(ServiceTypes.Logging, { leaveBreadcrumb() {} } as never)
    .override(DomainStoreTypes.Analytics, { count() {} } as never)
    .override(ScreenStoreTypes.Dialog, dialogUIStore)
    .override(ScreenStoreTypes.Gameboard, { attachedGame } as never);
  render(<DialogHost />);
  const question = dialogUIStore.show(() => <GameboardConfirmationDialog title="Give up?" buttonText="Resign" />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Give up?')).not.toBeNull();

  runInAction(() => (attachedGame.isGameOver = true));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect([question.result, screen.queryByText('Give up?')]).toEqual(['', null]);
  vi.useRealTimers();
});
