// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { beforeEach, expect, it } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import type { GameboardStore } from '../stores/GameboardStore';
import { LetterTileDialog } from './LetterTileDialog';

const board = observable({ hasValidMove: false, attachedGame: { isGameOver: false } });

beforeEach(() => {
  runInAction(() => Object.assign(board, { hasValidMove: false, attachedGame: { isGameOver: false } }));
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(ScreenStoreTypes.Dialog, new DialogUIStore())
    .override(ScreenStoreTypes.Gameboard, board as unknown as GameboardStore);
});

it.each([
  ['a word is laid', () => (board.hasValidMove = true)],
  ['the game ends', () => (board.attachedGame.isGameOver = true)],
])('the tip about new letters goes without a touch once %s', async (_when, happen) => {
  render(<DialogHost />);
  const tip = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LetterTileDialog />);
  await act(async () => {});
  expect(tip.isAnimatingOut).toBe(false);
  await act(async () => runInAction(happen));
  await tip.whenDismissed;
  expect(tip.isDismissed).toBe(true);
});
