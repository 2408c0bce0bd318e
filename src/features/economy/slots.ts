/** What other features bring to what players own. */
import { slot } from '@/core/slots/slot';
import type { ClaimedEntry } from './models/economyAnswers';
import type { PackageModel } from './models/PackageModel';

export interface Paid {
  /** For the server. */
  readonly receipt: unknown;
  /** The goods are here, or what has failed: the server may still give them. */
  readonly finish: (isDelivered: boolean, failure?: unknown) => unknown;
}

/** Takes the money for a package that has a price. Fails when the player does not pay. */
type Payment = (packageModel: PackageModel) => Promise<Paid>;
export const packagePayment = slot<Payment | undefined>('packagePayment', undefined);

/** What so many of a product are called: "Coins", "Word finder". */
export const productNaming = slot<(productId: string, count: number) => string>('productNaming', () => '');

/** Whether the achievements feature applies a claimed entry itself. */
export const isAchievementRewardItem = slot<(entry: ClaimedEntry) => boolean>('isAchievementRewardItem', () => false);

/** How many tickets for the solo series the player has. */
export const soloSeriesEnergy = slot<() => number>('soloSeriesEnergy', () => 0);
