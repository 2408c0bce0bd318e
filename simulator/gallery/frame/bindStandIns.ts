import { DependencyContainer } from '@/core/container';
import type { Token } from '@/core/container/Token';

/** Puts just what the gallery's controls read in the place of whole stores. */
export function bindStandIns(standIns: readonly (readonly [Token<unknown>, object])[]): void {
  for (const [token, standIn] of standIns) DependencyContainer.override(token, standIn);
}
