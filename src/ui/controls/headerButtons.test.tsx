// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import type { ContentSurfacingController } from '../dialog/stack/ContentSurfacingController';
import { DialogContext } from '../dialog/stack/DialogContext';
import { DialogButton, type DialogButtonProps } from '../dialog/standard/DialogButton';
import { HeaderLeftButton } from './HeaderLeftButton';

/**
 * Typed through `Partial`, so only `emit` has to exist here; using another member of the service
 * in these tests would fail at run time, not at compile time.
 */
const silent = { emit: () => {} } as Partial<EventEmitterService> as EventEmitterService;
DependencyContainer.override(ServiceTypes.EventEmitter, silent);

/**
 * Navigation calls, button handlers and dialog closing write to this one list, so an expected
 * array checks their order as well as their number.
 */
const done: string[] = [];
/**
 * Returns a handler and records nothing until that handler runs.
 */
const note = (what: string) => () => void done.push(what);
DependencyContainer.override(ServiceTypes.Navigation, {
  navigateBack: note('back'),
  dismissAllSecondaryScreensAndDialogs: async () => note('home')(),
  isShowingWebViewModal: false,
} as Partial<INavigationService> as INavigationService);

// Emptied in place: the handlers made by `note` keep pushing to this same array.
beforeEach(() => {
  done.length = 0;
});
afterEach(cleanup);

it('goes back by the arrow and by the hardware button, which only the upper screen hears', () => {
  const leave = vi.fn();
  const { rerender } = render(<HeaderLeftButton onBackEventHandled={note('told')} />);
  fireEvent.click(screen.getByRole('button'));
  // Escape on the document plays the hardware button. Two in a row straight after the click each
  // add a pair, which makes six entries.
  fireEvent.keyDown(document, { key: 'Escape' });
  fireEvent.keyDown(document, { key: 'Escape' });
  expect(done).toEqual(['told', 'back', 'told', 'back', 'told', 'back']);

  rerender(
    <>
      <HeaderLeftButton onBackEventHandled={note('told')} />
      <HeaderLeftButton onPress={leave} />
    </>,
  );
  // Drops the six entries from above, so the empty list expected below shows that the lower button
  // stayed silent.
  done.length = 0;
  fireEvent.keyDown(document, { key: 'Escape' });
  expect(leave.mock.calls).toEqual([[false, DependencyContainer.get(ServiceTypes.Navigation)]]);
  expect(done).toEqual([]);
});

// Each row holds the end of the test's title, the extra properties and the expected record in
// order.
it.each<[string, Partial<DialogButtonProps>, string[]]>([
  ['only closes its dialog without an action', {}, ['closed']],
  ['leaves the dialog open with one', { onPress: note('acted') }, ['acted']],
  ['closes first when asked for both', { onPress: note('acted'), dismissOnPress: true }, ['closed', 'acted']],
  [
    'keeps its action whatever its touchable is given',
    { onPress: note('acted'), touchableProps: { onPress: note('replaced') } },
    ['acted'],
  ],
])('a dialog row button %s', (_title, props, outcome) => {
  // The body of an async function runs at once up to its first `await`, so 'closed' is noted
  // during the call.
  const dialogController = { dismiss: async () => note('closed')() } as Partial<ContentSurfacingController>;
  render(
    <DialogContext value={{ dialogController: dialogController as ContentSurfacingController }}>
      <DialogButton text="Join" {...props} />
    </DialogContext>,
  );
  // Nothing is awaited between click and check, so both 'closed' and 'acted' have to happen within
  // the click itself.
  fireEvent.click(screen.getByText('Join'));
  expect(done).toEqual(outcome);
});
