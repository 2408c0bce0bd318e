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
import { SpellWordDialog } from './SpellWordDialog';

/**
 * Builds new objects on each call, because the cases change the nested game: with one shared
 * object, a game ended in one case would still be over in the next.
 */
const openGame = () => ({ hasValidMove: false, attachedGame: { isGameOver: false, isLocalPlayersTurn: true } });
const board = observable(openGame());

beforeEach(() => {
  // The opening values go back into the same observable, because the rows below change the board
  // through that reference.
  runInAction(() => Object.assign(board, openGame()));
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(ScreenStoreTypes.Dialog, new DialogUIStore())
    .override(ScreenStoreTypes.Gameboard, board as unknown as GameboardStore);
});

// Each row holds two parts of the title, the dialog and the change that must close it. The check
// before the change shows that the tip does not close merely by being mounted. Closing takes time,
// so isDismissed is read only after whenDismissed has settled.
it.each([
  ['about new letters', 'a word is laid', LetterTileDialog, () => (board.hasValidMove = true)],
  ['about new letters', 'the game ends', LetterTileDialog, () => (board.attachedGame.isGameOver = true)],
  ['to spell a word', 'the turn is passed', SpellWordDialog, () => (board.attachedGame.isLocalPlayersTurn = false)],
])('the tip %s goes without a touch once %s', async (_tip, _when, Tip, happen) => {
  render(<DialogHost />);
  const tip = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <Tip />);
  await act(async () => {});
  expect(tip.isAnimatingOut).toBe(false);
  await act(async () => runInAction(happen));
  await tip.whenDismissed;
  expect(tip.isDismissed).toBe(true);
});
