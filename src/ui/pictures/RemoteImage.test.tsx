// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RemoteImage } from './RemoteImage';

const kUri = 'https://pictures.example/owl.webp';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('asks again for a picture that got lost on its way', () => {
  render(<RemoteImage uri={kUri} testID="owl" style={{ width: 20, height: 20 }} />);
  const address = () => screen.getByTestId('owl').getAttribute('src');
  fireEvent.error(screen.getByTestId('owl'));
  expect(address()).not.toBe(kUri);
  act(() => void vi.advanceTimersByTime(4000));
  expect(address()).toBe(kUri);
});
