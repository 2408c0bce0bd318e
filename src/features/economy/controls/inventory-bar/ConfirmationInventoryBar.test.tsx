// @vitest-environment jsdom
import { act, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { type HostInstance, View } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import type { LoggingService } from '@/core/logging/LoggingService';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { flyIntoInventoryBar } from '@/ui/rewards/flyIntoInventoryBar';
import { addToPurse, bindPurse } from '@simulator/gallery/frame/samplePurse';
import ConfirmationInventoryBar from './ConfirmationInventoryBar';

const source = createRef<HostInstance>();
const Screen = ({ bars }: { bars: readonly InventoryBarType[] }) => (
  <>
    <View ref={source} />
    {bars.map((bar, index) => (
      <ConfirmationInventoryBar key={index} inventoryBarType={bar} />
    ))}
  </>
);

beforeEach(() => {
  const silent = { info() {}, warn() {}, error: vi.fn() };
  DependencyContainer.override(ServiceTypes.Logging, silent as Partial<LoggingService> as LoggingService);
  DependencyContainer.override(ServiceTypes.EventEmitter, new EventEmitterService());
  bindPurse();
});

const shown = () => document.body.textContent;

it('shows the balances that a dialog is about, and those of features only while they are on', () => {
  const { rerender } = render(<Screen bars={[InventoryBarType.Full]} />);
  expect(shown()).toBe('3299+011,250');
  DependencyContainer.override(DomainStoreTypes.TileBoost, { enabled: false });
  rerender(<Screen bars={[InventoryBarType.GuildsCoinsFull, InventoryBarType.GuildsDailyPuzzlePowerups]} />);
  expect(shown()).toBe('3299+08541,250');
  DependencyContainer.override(DomainStoreTypes.GuildsDailyPuzzle, { isEnabled: false });
  rerender(<Screen bars={[InventoryBarType.CoinsOnly, InventoryBarType.CollectionCoinsOnly]} />);
  expect(shown()).toBe('1,250');
});

const fly = (productId: string, componentRef = source.current) =>
  flyIntoInventoryBar({ productId, quantity: 5, componentRef });

it('raises the number when the rewards have landed', async () => {
  render(<Screen bars={[InventoryBarType.GuildsCoinsOnly]} />);
  let landed = Promise.resolve();
  act(() => {
    landed = fly(ids.kGuildsCoin);
    addToPurse(ids.kGuildsCoin, 5);
  });
  expect(shown()).toBe('85');
  await waitFor(() => expect(shown()).toBe('90'));
  await landed;
});

it.each([
  ['there is no bar', [], ids.kGuildsCoin],
  ['nothing of the kind is shown', [InventoryBarType.CoinsOnly], ids.kGuildsCoin],
  ['coins have no place to land', [InventoryBarType.CoinsOnly], ids.kMysteryBoxCoinProductId],
])('goes on when %s', async (_case, bars, productId) => {
  render(<Screen bars={bars} />);
  await act(() => fly(productId));
});

it('calls back once, from the newest bar alone, also when that goes or the view that they leave from has gone', async () => {
  const { rerender } = render(<Screen bars={[InventoryBarType.GuildsCoinsOnly, InventoryBarType.GuildsCoinsFull]} />);
  const emitter = DependencyContainer.get(ServiceTypes.EventEmitter);
  const ask = (componentRef: HostInstance | null) => {
    const animationCompleteCallback = vi.fn();
    const doober = { productId: ids.kGuildsCoin, quantity: 5, componentRef, animationCompleteCallback };
    emitter.emitWithType(AppEvents.InventoryBarDooberEvent, doober);
    return animationCompleteCallback;
  };
  const gone = ask(null);
  await act(() => vi.waitFor(() => expect(gone).toHaveBeenCalledOnce()));

  let [replaced, cut] = [gone, gone];
  act(() => {
    replaced = ask(source.current);
    cut = ask(source.current);
  });
  expect([replaced.mock.calls.length, cut.mock.calls.length]).toEqual([1, 0]);
  rerender(<Screen bars={[]} />);
  expect(cut).toHaveBeenCalledOnce();
  await act(async () => new Promise(resolve => setTimeout(resolve, 50)));
  expect([gone, replaced, cut].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  expect(screen.queryByText('85')).toBeNull();
});
