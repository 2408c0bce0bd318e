/*
 * Turns the mock season's switches into a list of titled debug actions. Where an entry has `isOn`,
 * it reads the same store that its `run` changes, so the state shown comes from the store and no
 * copy is kept here. `toggleMockMode` stands apart from the list and confirms its change with a
 * dialog.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { DebugProgressPercentSelector } from './DebugProgressPercentSelector';
import type { SeasonDebugAction } from './SeasonDebugAction';

/**
 * Looked up on each call, so importing these actions does not yet ask the container for a store.
 */
const mock = () => DependencyContainer.get(DomainStoreTypes.SeasonPassMock);
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const toggleMockMode: SeasonDebugAction = {
  title: 'Toggle mock mode',
  run: () => {
    // The switch comes before the read below, so the message tells the new state.
    mock().toggleDebugMode();
    const message = mock().isEnabled ? 'Enabled' : ' Disabled';
    dialogs().show(() => (
      <StandardDialog title="Season Pass Debug Mode" message={message} buttonText={loc('dialog_ok')} />
    ));
  },
};

/** What drives the mock season. */
export const mockActions: readonly SeasonDebugAction[] = [
  { title: 'Mock season', isOn: () => mock().isEnabled, run: () => mock().toggleDebugMode() },
  { title: 'It has VIP', isOn: () => mock().isVIP, run: () => mock().setVIPToken(!mock().isVIP) },
  {
    title: 'Its progress',
    run: () =>
      dialogs().show(() => (
        <DebugProgressPercentSelector confirmHandler={percent => mock().setProgressPercent(percent)} />
      )),
  },
  { title: 'Begin it anew', run: () => mock().resetSeason() },
  {
    title: 'Marks of mock mode',
    // The store keeps the negative, so it is turned round here: a flag of false shows as on.
    isOn: () => !mock().shouldDisableDebugModeIndicators,
    run: () => mock().toggleDisableDebugModeIndicators(),
  },
  {
    title: 'Button for ribbons',
    isOn: () => mock().isAnimateAlertButtonEnabled,
    run: () => mock().toggleAnimateAlertButton(),
  },
  {
    title: 'Buttons for points',
    isOn: () => mock().isClaimPointsButtonEnabled,
    run: () => mock().toggleClaimPointsButton(),
  },
];
