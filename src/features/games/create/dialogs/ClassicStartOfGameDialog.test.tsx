// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import ClassicStartOfGameDialog from './ClassicStartOfGameDialog';

it.each([
  ['while it is asked', false],
  ['before it stands', true],
])('asks nobody whether a game shall begin that the opponent has given up %s', async (_when, isEarly) => {
  const attachedGame = observable({ isGameOver: isEarly, isNewIncoming: !isEarly });
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(DomainStoreTypes.Config, { getString: () => '', getBoolean: () => false } as never)
    .override(DomainStoreTypes.Presence, { isOnline: () => false } as never)
    .override(ScreenStoreTypes.Dialog, new DialogUIStore())
    .override(ScreenStoreTypes.Gameboard, {
      attachedGame,
      getPositionPropsForBlocker: () => undefined,
    } as never);
  render(<DialogHost />);
  const question = DependencyContainer.get(ScreenStoreTypes.Dialog).show<string>(() => <ClassicStartOfGameDialog />);
  await act(async () => {});
  if (!isEarly) {
    expect(question.isAnimatingOut).toBe(false);
    await act(async () => runInAction(() => Object.assign(attachedGame, { isGameOver: true, isNewIncoming: false })));
  }
  await question.whenDismissed;
  expect(question.result).toBe('');
});
