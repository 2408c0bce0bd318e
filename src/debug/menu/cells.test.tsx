// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { DebugMenuCell } from './DebugMenuCell';
import { DebugMenuHorizontalMapCell } from './DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from './DebugMenuItemModel';
import { DebugMenuList } from './DebugMenuList';

// Set before any test draws, so that the components find these two services in the container.
DependencyContainer.override(ServiceTypes.Logging, new LoggingService()).override(
  ServiceTypes.EventEmitter,
  new EventEmitterService(),
);
/**
 * React Native's `Text` becomes an element with `dir="auto"` on the web, so this gives all drawn
 * texts in document order.
 */
const texts = (container: HTMLElement) => Array.from(container.querySelectorAll('[dir="auto"]'), e => e.textContent);

it('cuts a long text into blocks that every device can draw', () => {
  const { container } = render(<DebugMenuCell title="Log" body={'x'.repeat(10_000)} />);
  // The 3 is the title "Log". The body of 10,000 fills two blocks of 4096 and leaves 1808 for the
  // last.
  expect(texts(container).map(text => text.length)).toEqual([3, 4096, 4096, 1808]);
});

it('shows values of any kind beside their labels', () => {
  const data = new Map<string, unknown>(Object.entries({ id: 7, on: true, tiles: ['A'], game: null, name: undefined }));
  const { container } = render(<DebugMenuHorizontalMapCell title="" data={data} />);
  // The empty title draws no text. `null` counts as an object and goes through JSON, while
  // `undefined` becomes an empty text.
  expect(texts(container)).toEqual(['id', '7', 'on', 'true', 'tiles', '["A"]', 'game', 'null', 'name', '']);
});

it('opens an entry to its cells, and a cell that fails leaves the others', () => {
  // React reports errors caught by a boundary on the console too.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const item = new DebugMenuItemModel('Games');
  const onPress = vi.fn();
  item.addCellModel({ title: 'Resign all', onPress });
  // Throws when it is drawn, not when it is added.
  item.addCell(() => {
    throw new Error('no games');
  });
  item.addCellModel({ title: 'Count: 3' });
  render(<DebugMenuList data={[item]} />);
  expect(screen.queryByText('Count: 3')).toBeNull();
  // The header draws its title in capitals, so "Games" is found as "GAMES".
  fireEvent.click(screen.getByText('GAMES'));
  fireEvent.click(screen.getByText('Resign all'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Count: 3')).toBeTruthy();
  fireEvent.click(screen.getByText('GAMES'));
  expect(screen.queryByText('Count: 3')).toBeNull();
});
