import { takeFilm } from '../adGrants';
import type { Player } from '../players';
import { memory } from '../service';
import { kPhase, wheelPrices } from './wheelPrices';

/** What players have bought for a wheel and not used yet: the coins of each. */
const unused = memory(() => [] as { readonly player: number; readonly coins: number }[]);

export function noteWheelSale({ id }: Player, packageId: string): void {
  const coins = wheelPrices[packageId];
  if (coins !== undefined) unused.now.push({ player: id, coins });
}

/** Without a package a film is the price. Where none can be had, the app asks for the coins of a phase. */
export function takePayment(player: Player, packageId: string | undefined): boolean {
  if (packageId === undefined && takeFilm(player, 'CasualGameEvent')) return true;
  const price = wheelPrices[packageId ?? kPhase]!;
  const index = unused.now.findIndex(({ coins, player: id }) => id === player.id && coins >= price);
  if (index >= 0) unused.now.splice(index, 1);
  return index >= 0;
}
