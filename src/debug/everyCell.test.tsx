// @vitest-environment jsdom
import { act, fireEvent, render } from '@testing-library/react';
import { onReactionError } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { completeDom } from '../../tools/test/completeDom';
import { phone } from '../../tools/test/player';
import { pass, turn } from '../../tools/test/playInMemory';
import { play } from '../../tools/test/players';

completeDom();
afterAll(phone.server.close);

/** They fail on purpose, and end what the test stands on. */
const leftOut = ['Bugsnag', 'Clear Local Storage'];

/** Other pictures in the same places, and dialogs of which none waits here. */
const showsNothingNew = /Profile Frames|Queued/;

// Each cell is drawn alone and every button in it pressed. Failures go into a list instead of
// ending the test, so that one run names all the cells that fail.
it('has no cell that fails, or shows nothing where it says so', { timeout: 900_000 }, async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  // Nobody is offered what they have.
  turn('Season', 'Has the VIP side', false);
  const { app } = await play();
  const failures: string[] = [];
  // Stands before each note. A failure that comes late is put down to the cell being tried at that
  // moment.
  let place = 'the start';
  const note = (failure: unknown) =>
    void failures.push(`${place}: ${failure instanceof Error ? failure.stack : String(failure)}`);
  process.on('unhandledRejection', note);
  addEventListener('error', ({ error, message }) => note(error ?? message));
  // MobX catches what a reaction throws, so the two listeners above would not hear of it.
  onReactionError(note);
  // Errors that have broken a part of the screen end up there.
  vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockImplementation((...what) => {
    // Other logged errors are dropped here and do not fail the test.
    if (what[0].includes('ErrorBoundary')) note(what.join(' '));
  });

  const { App } = await import('@/app/App');
  const { DebugMenuCellView } = await import('./menu/DebugMenuCellView');
  await act(async () => void render(<App />));
  const menu = app.get(ScreenStoreTypes.Debug);
  await menu.buildSections();
  const isShow = ({ cell }: { cell: { readonly title?: string } }) =>
    /^Show|^Test.*Inline$|Dialog$/.test(cell.title ?? '');
  const all = menu.sections.flatMap(({ title, data }) => data.map(cell => ({ names: [title, cell.title], cell })));
  // The others may take away what there is to show.
  const cells = [...all.filter(isShow), ...all.filter(entry => !isShow(entry))];
  const notices = app.get(ScreenStoreTypes.InlineNotification);
  // Three readings in one string, so that two looks can be compared with `===`.
  const look = () =>
    [
      app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length,
      notices.notifications.length,
      app.get(ServiceTypes.Navigation).currentRoute,
    ].join();
  let count = 0;
  for (const entry of cells) {
    const { names, cell } = entry;
    // A name may be that of a section, which leaves out all its cells, or of a single cell.
    if (names.some(name => leftOut.includes(name!))) continue;
    place = names.join(', ');
    const { container, unmount } = render(<DebugMenuCellView cell={cell} />);
    const buttons = container.querySelectorAll('[role=button], button');
    for (const notice of notices.notifications) notices.removeNotification(notice);
    // Taken after the old notices are removed: their going would otherwise pass for something that
    // the cell shows.
    const before = look();
    for (const button of buttons) await act(async () => void fireEvent.click(button));
    if (buttons.length > 0) {
      await act(() => pass(1500));
      // The same look means that no dialog, notice or route came of the presses.
      if (isShow(entry) && !showsNothingNew.test(cell.title!) && look() === before) note('Nothing shows');
      void app.get(ScreenStoreTypes.Dialog).dismissAll();
      await act(() => pass(500));
    }
    count += buttons.length;
    unmount();
  }
  expect(failures).toEqual([]);
  // Without this, a menu with no sections or no buttons would pass, since nothing in it could
  // fail.
  expect(count).toBeGreaterThan(300);
});
