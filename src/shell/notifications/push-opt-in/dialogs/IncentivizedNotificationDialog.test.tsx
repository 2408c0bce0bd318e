// @vitest-environment jsdom
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { phone, requests } from '../../../../../tools/test/player';
import { showApp } from '../../../../../tools/test/showApp';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  // Popups wait while it is open.
  await phone.turn('Calendar', 'Opens the drawer', false);
});
afterEach(cleanup);

/** Maya at home, with the prompt on screen and another popup behind it. */
async function openPrompt() {
  const { app, arrivesAt, signIn } = await showApp(phone);
  await signIn();
  await arrivesAt('GameList');
  await waitFor(() => expect(app.get(DomainStoreTypes.AppLifeCycle).isColdLaunching).toBe(false));
  const store = app.get(ScreenStoreTypes.IncentivizedNotification);
  await store.whenInitialized;
  // What the offer pays is among the packages, which come from the server.
  await waitFor(() => expect(store.canUserAcceptOffer).toBe(true));
  const { permissionQuestion } = await import('@simulator/device/permissionQuestion');
  const { promise, resolve: answer } = Promise.withResolvers<boolean>();
  permissionQuestion.ask = () => promise;
  const next = vi.fn();
  await act(() => store.showPopup());
  app
    .get(ScreenStoreTypes.Popup)
    .queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'next', show: next, dismissPromise: Promise.resolve() });
  const press = async (text: string) => act(async () => void fireEvent.click(await screen.findByText(text)));
  return { store, next, press, answer: (isAllowed: boolean) => act(async () => answer(isAllowed)) };
}

const payments = () => requests().filter(({ title }) => title === 'POST hubix/packages/grant').length;

it('pays for a yes, and holds other popups back until the player has seen the coins', async () => {
  const { store, next, press, answer } = await openPrompt();
  await press('Get 50 coins');
  await press('Get 50 coins');
  expect([payments(), store.isShowingDialog]).toEqual([0, true]);
  await answer(true);
  await screen.findByText('x50');
  expect([payments(), next.mock.calls.length]).toEqual([1, 0]);
  await press('Collect');
  await waitFor(() => expect(next).toHaveBeenCalledOnce());
  expect(screen.queryByText('Get 50 coins')).toBeNull();
});

it('goes without a word after a no', async () => {
  const { store, next, press, answer } = await openPrompt();
  await press('Get 50 coins');
  await answer(false);
  await waitFor(() => expect(next).toHaveBeenCalledOnce());
  expect([payments(), store.isShowingDialog, screen.queryByText('Get 50 coins')]).toEqual([0, false, null]);
});
