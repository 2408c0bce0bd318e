// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import GameboardConfirmationDialog from './GameboardConfirmationDialog';

const listedGame = { attachedGame: { isGameOver: true } };
/** A match is none of the player's games. */
const match = { gameUIState: { gameState: GameUIState.EOG } };

it.each([listedGame, match])('asks no more whether to give up once the game is over', async end => {
  vi.useFakeTimers();
  const dialogUIStore = new DialogUIStore();
  const board = observable({ attachedGame: undefined, gameUIState: undefined });
  DependencyContainer.override(ServiceTypes.Logging, { leaveBreadcrumb() {} } as never)
    .override(DomainStoreTypes.Analytics, { count() {} } as never)
    .override(ScreenStoreTypes.Dialog, dialogUIStore)
    .override(ScreenStoreTypes.Gameboard, board as never);
  render(<DialogHost />);
  const question = dialogUIStore.show(() => <GameboardConfirmationDialog title="Give up?" buttonText="Resign" />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Give up?')).not.toBeNull();

  runInAction(() => Object.assign(board, end));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect([question.result, screen.queryByText('Give up?')]).toEqual(['', null]);
  vi.useRealTimers();
});
