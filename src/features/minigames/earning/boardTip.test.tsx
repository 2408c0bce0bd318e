// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventsGameboardFTUETooltip } from './MinigameEventsGameboardFTUETooltip';

// The picture plays no part in closing the tip, so it renders nothing here.
vi.mock('./meter/EventGood', () => ({ EventGood: () => null }));

/**
 * Only the flags that the two cases change. There is no layout info, so the tip renders without
 * position props.
 */
const openGame = () => ({ hasValidMove: false, attachedGame: { isGameOver: false } });

it.each([
  ['a word is laid', (board: ReturnType<typeof openGame>) => (board.hasValidMove = true)],
  ['the game ends', (board: ReturnType<typeof openGame>) => (board.attachedGame.isGameOver = true)],
])('the tip about points on tiles goes without a touch once %s', async (_when, happen) => {
  // Observable, so that a flag changed by the test reaches whatever watches the board.
  const board = observable(openGame());
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(ScreenStoreTypes.Dialog, new DialogUIStore())
    .override(ScreenStoreTypes.Gameboard, board as never);
  render(<DialogHost />);
  const tip = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <MinigameEventsGameboardFTUETooltip
      tutorialPart={1}
      eventPointCoinProduct={undefined}
      resourceCoinProduct={undefined}
      minigameEvent={{ challengeId: 1, localizedThemeName: 'Reef Hunt' } as MinigameEvent}
    />
  ));
  // Lets effects and pending promises settle, so the next check shows that the tip stays while
  // nothing has happened.
  await act(async () => {});
  expect(tip.isAnimatingOut).toBe(false);
  await act(async () => runInAction(() => happen(board)));
  // Waits until the dialog has gone for good. A tip that stayed open would leave this pending and
  // fail the test by its time limit.
  await tip.whenDismissed;
  expect(tip.isDismissed).toBe(true);
});
