import type { Player } from './players';
import { memory, note } from './service';

/** Where each player's devices can be reached, by the player's id. */
const addresses = memory(() => new Map<number, ReadonlySet<string>>());

/** A device belongs to whoever has signed in on it last. */
export function registerDevice({ id }: Pick<Player, 'id'>, address: string): void {
  for (const [other, known] of addresses.now)
    addresses.now.set(other, new Set([...known].filter(each => each !== address)));
  addresses.now.set(id, new Set([...(addresses.now.get(id) ?? []), address]));
}

/** What stands in the console of a notification on its way. The panel brings it to the device. */
export type Push = {
  readonly to: readonly string[];
  readonly title: string;
  readonly message: string;
  /** For the app itself. */
  readonly data?: PushedMove | undefined;
};

/** In the short names that pushes have: the game, the points and the word. */
export type PushedMove = { readonly game_id: number; readonly mp: number; readonly wp?: string | undefined };

export const push = ({ id, name }: Player, title: string, message: string, data?: PushedMove): void =>
  note('push', `To ${name}: ${title}`, { to: [...(addresses.now.get(id) ?? [])], title, message, data } satisfies Push);
