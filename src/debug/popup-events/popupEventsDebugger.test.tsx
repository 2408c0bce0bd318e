// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import axios from 'axios';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { sendEvent } from '@simulator/native/sendEvent';
import { phone } from '../../../tools/test/player';
import { launchWithPopups, settled } from '../../../tools/test/popups';
import { getConfigSourceText } from './conditions';

// The DOM's own requests do not leave its page.
axios.defaults.adapter = 'http';

afterAll(phone.server.close);
// Each test starts from a reset phone, so nothing a former test did there carries over.
beforeEach(() => phone.reset());
afterEach(cleanup);

type Request = { requestKey: string; popups: string[] };

/** Opens the debugger while the board is on screen, or is not. */
async function open(isOnGameboard: boolean) {
  // Collects the questions about popups alone. Calls whose JSON has no popups field are dropped,
  // so that other traffic over the bridge does not disturb the counts.
  const requests: Request[] = [];
  const popups = await launchWithPopups(native => {
    native.RNGameboardBridge = {
      call(_name: string, json: string) {
        const request = JSON.parse(json) as Request;
        if ('popups' in request) requests.push(request);
      },
    };
  });
  await popups.arrive('Gameboard');
  const { popupContents } = await import('@/ui/popups/first-use/popupContents');
  // The flag on the function itself is what isGameboardPopup reads. The plain function given to
  // AfterTurnUX lacks it, which makes that popup one of the script's own.
  const show = Object.assign(() => {}, { debugIsGameboardPopup: true });
  popupContents.register({
    OutOfPowerUps: { group: PopupGroup.Owed, show },
    AfterTurnUX: { group: PopupGroup.Owed, show: () => {} },
  });
  const { DebugPopupEventsMenuView } = await import('./DebugPopupEventsMenuViewDialog');
  // The hooks that question the features and the board do so once, on mount, so both popups have
  // to be registered before this render.
  await act(async () => void render(<DebugPopupEventsMenuView isOnGameboard={isOnGameboard} />));
  await act(settled);
  const choose = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));
  /** What stands beside a label. */
  const valueOf = (label: string) => screen.getByText(label).nextSibling?.textContent;
  // The helpers of the launch are passed on together with the recorded requests. That array is
  // filled in place, so a test sees requests that arrive later too.
  return { ...popups, requests, choose, valueOf };
}

it('says what the board would do once the board has answered to this question', async () => {
  const { requests, choose, valueOf } = await open(true);
  await choose('OutOfPowerUps');
  expect(valueOf('gameboard show status')).toBe('UNAVAILABLE');
  // Takes the key that the hook made up for its question, since an answer must repeat it to be
  // accepted.
  const [{ requestKey, popups }] = requests as [Request];
  expect(popups).toContain('OutOfPowerUps');
  const answer = (key: string, popupsToShow: string[]) =>
    act(async () => sendEvent('SendShouldShowPopups', { requestKey: key, popupsToShow }));
  // This answer names the right popup under a foreign key. The hook must ignore it, so the status
  // stays unavailable.
  await answer('of somebody else', ['OutOfPowerUps']);
  expect(valueOf('gameboard show status')).toBe('UNAVAILABLE');
  await answer(requestKey, ['OutOfPowerUps']);
  expect(valueOf('gameboard show status')).toBe('YES');
  await screen.findByText('All criteria pass');
});

it('asks the board nothing elsewhere, and knows the popups of the script without it', async () => {
  const { requests, choose, valueOf } = await open(false);
  // With the board off screen the hook returns before it adds a listener or calls the bridge.
  expect(requests).toEqual([]);
  await choose('AfterTurnUX');
  // The features answer through a promise, so the row may read NO for a while before it turns to
  // YES.
  await vi.waitFor(() => expect([valueOf('rn show status'), valueOf('popup context')]).toEqual(['YES', 'RN']));
  // The row must be missing and not merely negative. queryByText returns null here, where
  // getByText would throw.
  expect(screen.queryByText('gameboard show status')).toBeNull();
});

it('leaves no loading page behind an action that fails', async () => {
  const { dialogUIStore } = await open(false);
  const { getPopupEventsActionHandler } = await import('./getPopupEventsActionHandler');
  const onDone = vi.fn();
  const fail = () => Promise.reject(new Error('broken'));
  await getPopupEventsActionHandler(fail, 'done', onDone)();
  // One dialog is left, the one that reports the failure. A second would be the loading page that
  // was not dismissed.
  expect(dialogUIStore.dialogsOnScreen).toHaveLength(1);
  // onDone is owed after a failure too, so that the view behind can render again.
  expect(onDone).toHaveBeenCalledOnce();
});

it('the native board opens it', async () => {
  const { app, dialogUIStore } = await open(false);
  sendEvent('ShowPopupEventsDebugMenu');
  // The event's listener loads the dialog with a dynamic import, so it appears some time after
  // sendEvent has returned.
  await vi.waitFor(() => expect(dialogUIStore.isShowingDialog).toBe(true));
  await app.get(ScreenStoreTypes.Dialog).dismissAll();
});

it('names the source of a configuration', () => {
  // The last name is in no table and must give an empty text rather than undefined.
  const texts = ['local', 'remote', 'storage', 'elsewhere'].map(source => getConfigSourceText(false, source));
  expect(texts).toEqual(['<b>LOCAL</b>', '<b>REMOTE</b>', '<b>STORAGE</b>', '']);
  // The default flag takes precedence over whatever source is named.
  expect(getConfigSourceText(true, 'local')).toBe('<b>DEFAULT</b>');
});
