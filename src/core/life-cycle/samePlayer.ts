import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';

/** For several waits in a row: tells after each whether the player is still here. Observable. */
export const samePlayer = (): (() => boolean) => DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();

/** Waits, and tells whether the player is still here. */
export async function staysFor(wait: PromiseLike<unknown>): Promise<boolean> {
  const isSamePlayer = samePlayer();
  await wait;
  return isSamePlayer();
}

/** Waits for what the present player has asked for. The next one gets nothing, as with answers of the request layer. */
export async function forThisPlayer<Answer>(answer: PromiseLike<Answer>): Promise<Answer | undefined> {
  const isSamePlayer = samePlayer();
  const value = await answer;
  return isSamePlayer() ? value : undefined;
}
