import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../tools/test/player';
import { launchWithPopups } from '../../../tools/test/popups';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('waits its turn among the popups, and tells when it never came to be drawn', async () => {
  const { app, arrive, close, dialogUIStore, queue, shown } = await launchWithPopups();
  await arrive();
  const store = app.get(ScreenStoreTypes.Tooltip);
  const onDismiss = vi.fn();
  queue('A');
  store.showTooltip({ tooltipProps: { tooltipText: 'Tap a tile to begin' }, tooltipEventProps: { onDismiss } });
  queue('B');
  expect([shown(), store.isShowingTooltip]).toEqual(['A', true]);

  await close();
  expect(dialogUIStore.dialogsOnScreen.map(({ requestParams }) => requestParams.blockerType)).toEqual(['none']);
  expect([await close(), store.isShowingTooltip]).toEqual(['B', false]);
  expect(onDismiss.mock.calls).toEqual([[false]]);
});
