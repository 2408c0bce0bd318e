import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { PackageModel } from '@/features/economy';
import { kWatchToEarnPrice } from '../experimentDefaults';

/** How the next puzzles are paid for. */
export const PuzzlePaymentType = { Coin: 'coin', WatchToEarn: kWatchToEarnPrice } as const;
export type PuzzlePaymentType = (typeof PuzzlePaymentType)[keyof typeof PuzzlePaymentType];

export type PricingInfo =
  | { readonly type: typeof PuzzlePaymentType.Coin; readonly package: PackageModel }
  | { readonly type: typeof PuzzlePaymentType.WatchToEarn };

/** A list of packages and films, as it is configured. Those that the catalogue lacks are left out. */
export function generatePricingSchedule(entries: unknown): readonly PricingInfo[] {
  return (Array.isArray(entries) ? (entries as unknown[]) : []).flatMap((entry): readonly PricingInfo[] => {
    if (entry === PuzzlePaymentType.WatchToEarn) return [{ type: PuzzlePaymentType.WatchToEarn }];
    const found = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(String(entry));
    if (found) return [{ type: PuzzlePaymentType.Coin, package: found }];
    const tag = 'CasualGameEventStore';
    DependencyContainer.get(ServiceTypes.Logging).error(tag, `Invalid package name: ${String(entry)}`);
    return [];
  });
}
