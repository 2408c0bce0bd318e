// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import type { LoggingService } from '@/core/logging/LoggingService';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { DialogContext } from '@/ui/dialog/stack/DialogContext';
import { kGoOn } from '@/ui/tour/TourStep';
import PersonalGoalsInfoTooltipFTUEDialog from './PersonalGoalsInfoTooltipFTUEDialog';

vi.mock('@/ui/tour/SpotlightStep', () => ({ SpotlightStep: () => null }));
vi.mock('../cells/PersonalGoalsGoalCell', () => ({ PersonalGoalsGoalCell: () => null }));

it('the claim of a reached goal leads the tour on, which waits for the keys', () => {
  const log = { info() {}, warn() {}, error() {} } as Partial<LoggingService> as LoggingService;
  const events = new EventEmitterService(log);
  const markNuxGoalsItemDialogShown = vi.fn();
  const nextGoalFTUE = { personalChallengeModel: {}, personalGoalModel: { completed: true } };
  DependencyContainer.override(ServiceTypes.Logging, log)
    .override(ServiceTypes.EventEmitter, events)
    .override(ScreenStoreTypes.PersonalGoals, { nextGoalFTUE } as object)
    .override(ScreenStoreTypes.SeasonPass, { markNuxGoalsItemDialogShown });
  const dialogController = { setResult: vi.fn(), dismiss: vi.fn() };
  render(
    <DialogContext value={{ dialogController: dialogController as Partial<ContentSurfacingController> as never }}>
      <PersonalGoalsInfoTooltipFTUEDialog />
    </DialogContext>,
  );
  expect(dialogController.dismiss).not.toHaveBeenCalled();
  act(() => events.emit(AppEvents.HideNuxGoalsItemDialog));
  expect(markNuxGoalsItemDialogShown.mock.calls).toEqual([[true]]);
  expect(dialogController.setResult.mock.calls).toEqual([[kGoOn]]);
  expect(dialogController.dismiss).toHaveBeenCalledTimes(1);
});
