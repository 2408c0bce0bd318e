// @vitest-environment jsdom
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CustomizationSection } from '@/features/economy';
import { DetailedInventoryScreen, type DetailedSections } from './DetailedInventoryScreen';

DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true });

const { Earnable, InProgress, Owned, TutorialTooltip } = CustomizationSection;
const navigation = { isFocused: () => true, addListener: () => () => {} };
const draw = (items: DetailedSections, onWillBlur = () => {}) => (
  <NavigationContext.Provider value={navigation as never}>
    <DetailedInventoryScreen items={items} onWillBlur={onWillBlur} />
  </NavigationContext.Provider>
);
const texts = () => screen.queryAllByRole('paragraph').map(({ textContent }) => textContent);

it('shows one section or all, and all again when the chosen one is gone', () => {
  vi.useFakeTimers();
  const section = (text: string) => () => <p>{text}</p>;
  const rest = { [Owned]: section('yours'), [TutorialTooltip]: section('a word'), [InProgress]: section('begun') };
  const onWillBlur = vi.fn();
  const { rerender, unmount } = render(draw({ ...rest, [Earnable]: section('to earn') }, onWillBlur));
  expect(texts()).toEqual(['to earn', 'begun', 'a word', 'yours']);
  fireEvent.click(screen.getByText(/tab_to_earn/i));
  act(() => void vi.advanceTimersByTime(100));
  expect(texts()).toEqual(['to earn']);
  rerender(draw(rest, onWillBlur));
  expect(texts()).toEqual(['begun', 'a word', 'yours']);
  expect(onWillBlur).not.toHaveBeenCalled();
  unmount();
  expect(onWillBlur).toHaveBeenCalledOnce();
});
