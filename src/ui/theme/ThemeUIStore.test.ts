import { expect, it, vi } from 'vitest';
import { Images } from '@/assets/images';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { OptimizationStore } from '@/core/experiments/OptimizationStore';
import { ThemeUIStore } from './ThemeUIStore';

const themed = (variables: object): OptimizationStore =>
  ({
    whenInitialized: Promise.resolve(),
    getOptimization: () => ({ getVariable: (name: string) => (variables as Record<string, unknown>)[name] }),
  }) as unknown as OptimizationStore;

it.each([
  ['the third edition', true, true, 'tides'],
  ['the third edition, switched off', true, false, null],
  ['another edition', false, true, null],
])('takes its theme from the experiment in %s', async (_where, isThird, isOn, theme) => {
  vi.spyOn(AppInfoService, 'isLorimo3').mockReturnValue(isThird);
  const store = new ThemeUIStore(themed({ theme_enabled: isOn, client_theme: 'tides' }));
  expect(store.theme).toBeNull();
  await store.whenInitialized;
  expect(store.theme).toBe(theme);
  expect(store.wotdIcon).toBe(Images.icon_wotd_calendar);
});
