// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { DebugIdSelector, type DebugIdSelectorProps } from './DebugIdSelector';

DependencyContainer.override(ServiceTypes.Logging, new LoggingService()).override(
  ServiceTypes.EventEmitter,
  new EventEmitterService(),
);

/** What is confirmed after each text was typed; nothing where the button refuses. */
function confirmed(texts: readonly string[], props?: DebugIdSelectorProps) {
  return texts.map(text => {
    const confirmHandler = vi.fn();
    const { unmount } = render(<DebugIdSelector {...props} confirmHandler={confirmHandler} />);
    fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });
    fireEvent.click(screen.getByText('OK'));
    unmount();
    return confirmHandler.mock.calls[0]?.[0] as number | undefined;
  });
}

it('asks for a whole number above zero unless told otherwise', () => {
  const { unmount } = render(<DebugIdSelector defaultValue={0} />);
  expect(screen.getByRole<HTMLInputElement>('textbox', { name: 'Enter an ID' }).value).toBe('2');
  unmount();
  const texts = ['7', '1.5', 'abc', '', '-3'];
  expect(confirmed(texts)).toEqual([7, undefined, undefined, undefined, undefined]);
  expect(confirmed(texts, { canAcceptZero: true })).toEqual([7, undefined, undefined, 0, -3]);
});
