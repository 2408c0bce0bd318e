import { randomInt } from 'node:crypto';
import { playerById, type Player } from './players';
import { memory } from './service';

/** By player: keys with which the pages of the account service know who they are. */
const pins = memory(() => new Map<number, string>());

const kSmallest = 100_000_000;

/** A new one, unless the player has one and may keep it. */
export function pinOf({ id }: Player, mayKeep: boolean): string {
  const known = mayKeep ? pins.now.get(id) : undefined;
  const pin = known ?? String(randomInt(kSmallest, 10 * kSmallest));
  pins.now.set(id, pin);
  return pin;
}

export function playerWithPin(pin: unknown): Player | undefined {
  const [id] = [...pins.now].find(([, known]) => known === pin) ?? [];
  return id === undefined ? undefined : playerById(id);
}
