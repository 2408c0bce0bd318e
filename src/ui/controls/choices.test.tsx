// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import { BadgedSegmentedButton } from './BadgedSegmentedButton';
import { CapsuleButton, type CapsuleButtonHandle } from './CapsuleButton';
import { CheckBox } from './CheckBox';
import { MultiToggleCapsuleButtonCell } from './MultiToggleCapsuleButtonCell';
import { MultiToggleGridSelector } from './MultiToggleGridSelector';
import { MultiToggleSelector, type MultiToggleSelectorHandle } from './MultiToggleSelector';

/**
 * Has `emit` and nothing else; the casts hide that from the compiler, so a control that calls
 * another method of the service would throw here.
 */
const silent = { emit: () => {} } as Partial<EventEmitterService> as EventEmitterService;
DependencyContainer.override(ServiceTypes.EventEmitter, silent);
DependencyContainer.override(ScreenStoreTypes.NotificationBadge, {
  initialized: true,
  // A single key is switched on, so a test can hide badges by naming any other.
  isBadgeEnabled: key => key === 'Social',
});
// Without it the controls of earlier tests would stay in the document, and `getByText` throws when
// it finds more than one match.
afterEach(cleanup);

/**
 * Matches the whole text, case included; the click bubbles from the text up to its button.
 */
const press = (text: string) => fireEvent.click(screen.getByText(text));
/**
 * Callbacks of one frame run in the order in which they were requested, so what a press has put
 * off to the next frame is done before this resolves.
 */
const nextFrame = () => act(() => new Promise(resolve => void requestAnimationFrame(resolve)));

it('selects one of several options, then runs what belongs to it', async () => {
  const onPress = vi.fn();
  const handle = createRef<MultiToggleSelectorHandle>();
  const selected = () => screen.getAllByRole('button').map(button => button.getAttribute('aria-selected') === 'true');
  render(
    <MultiToggleSelector
      ref={handle}
      RenderButton={MultiToggleCapsuleButtonCell}
      options={['Friends', 'World'].map(title => ({ title, onPress: () => onPress(title) }))}
    />,
  );
  // The first option is selected from the start, so pressing it runs nothing, even a frame later.
  // The titles appear in capitals, though the options give them otherwise.
  press('FRIENDS');
  await nextFrame();
  expect(onPress).not.toHaveBeenCalled();

  // The selection changes at once, while the option's own `onPress` waits for the next frame.
  press('WORLD');
  expect(selected()).toEqual([false, true]);
  expect(onPress).not.toHaveBeenCalled();
  await nextFrame();
  expect(onPress.mock.calls).toEqual([['World']]);

  // Checks from inside the callback that the new selection is drawn by the time it runs.
  const onDrawn = vi.fn(() => expect(selected()).toEqual([true, false]));
  act(() => handle.current!.selectItem('0', onDrawn));
  await nextFrame();
  expect(onDrawn).toHaveBeenCalledOnce();
  // The one call is still that of the press on World: selecting from code runs the callback but
  // not the option's `onPress`.
  expect(onPress).toHaveBeenCalledOnce();
});

it('reports every press in a grid, also on the cell that is selected and on a pale one', () => {
  const onItemSelected = vi.fn();
  const options = ['Q', 'Z'].map(key => ({
    key,
    disabled: key === 'Z',
    // The brackets make the selection visible as text: finding "(Q)" shows that the first cell
    // starts selected, and "(Z)" that a disabled cell can be selected too.
    renderItem: (isSelected: boolean) => <Text>{isSelected ? `(${key})` : key}</Text>,
  }));
  render(<MultiToggleGridSelector options={options} onItemSelected={onItemSelected} />);
  press('(Q)');
  press('Z');
  press('(Z)');
  expect(onItemSelected.mock.calls).toEqual([['Q'], ['Z'], ['Z']]);
});

it('leaves the choice of a segment to its owner and counts what waits behind the others', () => {
  const onSelectedIndexChange = vi.fn();
  const segments = (badgeKey: string) => (
    <BadgedSegmentedButton
      titles={['Chat', 'Words']}
      selectedIndex={0}
      onSelectedIndexChange={onSelectedIndexChange}
      badgeCounts={[0, 3]}
      badgeKey={badgeKey}
    />
  );
  const { rerender } = render(segments('Social'));
  // The count follows the title in the text of the tab, and a count of 0 adds nothing.
  expect(screen.getAllByRole('tab').map(tab => tab.textContent)).toEqual(['Chat', 'Words3']);
  press('Chat');
  press('Words');
  // Chat is selected already and so is not reported; Words reports its index, 1.
  expect(onSelectedIndexChange.mock.calls).toEqual([[1]]);
  // The count is still 3; the other key alone makes the badge go.
  rerender(segments('Switched off'));
  expect(screen.queryByText('3')).toBeNull();
});

it('asks the owner of a check box for the other value, tap after tap', () => {
  const onValueChange = vi.fn();
  render(<CheckBox value onValueChange={onValueChange} />);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByRole('checkbox'));
  // The owner here never changes `value`, so both taps ask for `false`; a debounce would have
  // swallowed the second.
  expect(onValueChange.mock.calls).toEqual([[false], [false]]);
});

it('lets a tooltip press a capsule, but not twice', () => {
  const onPress = vi.fn();
  const capsule = createRef<CapsuleButtonHandle>();
  render(<CapsuleButton ref={capsule} title="Nudge" onPress={onPress} />);
  // Comes from code and so passes `null` for the event. The tap right after it falls into the
  // debounce that this press began, which leaves a single call.
  capsule.current!.executeTooltip();
  press('Nudge');
  expect(onPress.mock.calls).toEqual([[null]]);
  expect(capsule.current!.borderRadius).toBe(14);
});
