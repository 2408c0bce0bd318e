// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { BlockerType } from '../stack/DialogRequestParams';
import { DialogHost } from '../stack/DialogHost';
import { DialogUIStore } from '../stack/DialogUIStore';

/**
 * Made anew before each test, so no dialog carries over from the last one.
 */
let store: DialogUIStore;
/**
 * The async advance inside `act` lets promises and renders that the timers set off finish before
 * the next expectation.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const show = (blockerType: BlockerType) => store.show(() => null, { blockerType });

/** Every dim layer from the bottom to the top: what it dims, in brackets when it hides. */
const layers = () =>
  screen.getAllByTestId('dim-layer').map(layer => {
    // A layer that has never been wanted keeps the standard colour, so it reads as `(screen)`.
    const { backgroundColor, pointerEvents } = getComputedStyle(layer);
    // The parent is the positioned box when the board store gives a place, with 0.25 written as
    // `25%`; otherwise it is the container, which has no `top`.
    const { top } = layer.parentElement!.style;
    const board = top ? `board from ${top}` : 'whole board';
    const area = backgroundColor.includes('0.4') ? board : 'screen';
    return pointerEvents === 'none' ? `(${area})` : area;
  });

beforeEach(() => {
  vi.useFakeTimers();
  store = new DialogUIStore();
  DependencyContainer.override(ScreenStoreTypes.Dialog, store);
  render(<DialogHost />);
  return () => vi.useRealTimers();
});

it('dims the whole board where nothing knows its parts yet', async () => {
  show(BlockerType.GameboardAboveRack);
  await pass(0);
  // One dialog makes two layers: the stack's own, and the dialog's, which stays hidden because the
  // bottom dialog has index 0.
  expect(layers()).toEqual(['whole board', '(whole board)']);
});

it('dims board or side panel on a tablet held sideways', async () => {
  vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(true);
  // The board gets 1180 - 0 - 375 = 805 points, the side panel 1180 - 805 - 0 = 375.
  DependencyContainer.override(ScreenStoreTypes.Tablet, {
    tabletFullScreenWidth: 1180,
    gamesBesideBoardWidth: 0,
    gameboardSidePanelWidth: 375,
    sidePanelLeftMargin: 805,
  } as never);
  const place = async (blockerType: BlockerType) => {
    const dialog = show(blockerType);
    await pass(0);
    const { marginLeft, width } = screen.getAllByTestId('dim-layer')[0]!.parentElement!.style;
    void dialog.dismiss();
    // The old dialog must be gone before the next is shown, or the bottom layer would still take
    // its type from it.
    await pass(500);
    return [marginLeft, width];
  };
  expect(await place(BlockerType.Gameboard)).toEqual(['0px', '805px']);
  expect(await place(BlockerType.SidePanel)).toEqual(['805px', '375px']);
});

describe('with a board', () => {
  beforeEach(() => {
    DependencyContainer.override(ScreenStoreTypes.Gameboard, {
      getPositionPropsForBlocker: (type: BlockerType) => ({
        top: type === BlockerType.GameboardAboveRack ? 0.25 : 0.5,
      }),
    } as never);
  });

  it('dims what lies under a tooltip too, and hides as it was', async () => {
    show(BlockerType.None);
    const board = show(BlockerType.GameboardAboveRack);
    await pass(100);
    // The second dialog's own layer waits until the first one stands.
    expect(layers()).toEqual(['board from 25%', '(screen)', 'board from 25%']);
    void board.dismiss();
    await pass(0);
    // The dialog's own layer hides as soon as the exit starts, while the stack's layer stays until
    // the dialog has left the screen.
    expect(layers()).toEqual(['board from 25%', '(screen)', '(board from 25%)']);
    await pass(100);
    expect(layers()).toEqual(['(board from 25%)', '(screen)']);
    const place = screen.getAllByTestId('dim-layer')[0]!.parentElement!;
    expect(getComputedStyle(place).pointerEvents).toBe('none');
  });

  it('puts a layer between dialogs once the lower one stands', async () => {
    show(BlockerType.Gameboard);
    show(BlockerType.Standard);
    await pass(50);
    // At 50 ms the lower dialog is still entering, so the layer of the second one is not due yet.
    expect(layers()).toEqual(['board from 50%', '(board from 50%)', '(screen)']);
    await pass(50);
    expect(layers()).toEqual(['board from 50%', '(board from 50%)', 'screen']);
  });
});
