// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { pass } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);

/** What is drawn in one second sets the timers of the next. */
async function wait(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 1) await act(() => pass(1000));
}

it('brings the choice alone to the board, or nothing once the countdown is over', async () => {
  const { app } = await playAs('Maya');
  const { DialogHost } = await import('@/ui/dialog/stack/DialogHost');
  const { default: StickersDrawer } = await import('./StickersDrawer');
  const { default: StickersReminderDrawer } = await import('./StickersReminderDrawer');
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  render(<DialogHost />);
  const open = async (drawer: React.ReactElement) => {
    const controller = dialogs.show(() => drawer);
    await wait(1);
    return controller;
  };

  const untouched = await open(<StickersReminderDrawer />);
  expect(screen.getByRole('timer').textContent).toBe('9');
  await wait(11);
  expect([untouched.isDismissed, untouched.result]).toEqual([true, {}]);

  const touched = await open(<StickersReminderDrawer />);
  const sticker = screen.getByLabelText('Wow');
  fireEvent.mouseDown(sticker);
  await wait(30);
  expect([touched.isActive, touched.result]).toEqual([true, { disabledCountdown: true }]);
  expect(screen.queryByRole('timer')).toBeNull();
  fireEvent.mouseUp(sticker);
  fireEvent.click(sticker);
  await wait(1);
  expect([touched.isDismissed, touched.result]).toEqual([true, { selectedStickerId: 'sticker_wow' }]);

  const refused = await open(<StickersDrawer flow="invalid" />);
  const stickers = screen.getAllByRole('button').filter(({ dataset }) => !dataset.testid?.startsWith('app_'));
  expect(stickers).toHaveLength(13);
  fireEvent.click(screen.getByLabelText('Wow'));
  await wait(1);
  expect([refused.isActive, refused.result]).toEqual([true, {}]);
});
