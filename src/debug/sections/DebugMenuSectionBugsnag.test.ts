/*
 * Presses cells by title, without drawing them, and counts the failures that reach the logging
 * service and MobX. The order of the presses matters, because they share one observable that
 * outlives each press.
 */
import { onReactionError } from 'mobx';
import { expect, it, vi } from 'vitest';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuSectionBugsnag } from './DebugMenuSectionBugsnag';

it('fails as often as each reaction should be reported', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const failed = vi.fn();
  onReactionError(failed);
  const loggingService = { error: vi.fn() };
  const section = DebugMenuSectionBugsnag.createSection({
    loggingService,
  } as unknown as DebugMenuStores);
  const press = (title: string) => {
    const cell = section.data.find(each => each.title === title)!;
    (cell().props as { onPress: () => void }).onPress();
  };
  press('Throw Handled Reaction Error');
  // Once for the undefined value at the start, once for the change to 1.
  expect(loggingService.error).toHaveBeenCalledTimes(2);
  // From now on the value is there and stays as it is.
  press('Throw Unhandled Reaction Error');
  expect(failed).toHaveBeenCalledTimes(1);
  expect(() => press('Throw Unhandled Error')).toThrow('Unhandled Error');
});
