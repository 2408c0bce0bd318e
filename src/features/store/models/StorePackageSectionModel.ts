import type { PackageModel } from '@/features/economy';

export const StorePackageSectionType = {
  Default: 'default',
  Bundle: 'bundle',
  Offer: 'offer',
  SeasonPass: 'season_pass',
  /** No packages: what another feature has registered under the section's id. */
  Extra: 'extra',
} as const;
export type StorePackageSectionType = (typeof StorePackageSectionType)[keyof typeof StorePackageSectionType];

const priceOf = ({ isIAP, usd_cost = 0, coin_cost = 0 }: PackageModel) => (isIAP ? usd_cost : coin_cost);

/** Packages that stand together in a tab. */
export class StorePackageSectionModel {
  private readonly packages = new Map<string, PackageModel>();

  constructor(
    readonly storeSubtabId: string,
    readonly type: StorePackageSectionType,
  ) {}

  addPackage(packageModel: PackageModel): void {
    this.packages.set(packageModel.package_identifier, packageModel);
  }

  getPackage(packageId: string): PackageModel | undefined {
    return this.packages.get(packageId);
  }

  /** The cheapest first. */
  get sortedPackages(): readonly PackageModel[] {
    return [...this.packages.values()].toSorted((a, b) => priceOf(a) - priceOf(b));
  }

  /** The package that stands for the section. */
  get primaryPackage(): PackageModel | undefined {
    return this.sortedPackages[0];
  }

  /** The configuration picks the best offers by this code. */
  get bestOfferCode(): string {
    return this.primaryPackage?.package_identifier ?? this.storeSubtabId;
  }
}
