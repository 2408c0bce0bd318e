import { computed } from 'mobx';
import { inject, DomainStoreTypes } from '@/core/container';
import { CoinProductType, type PackageModel } from '@/features/economy';
import type { AchievementLevelModel, AchievementLevelsModel } from '../models/AchievementLevelsModel';

/** Home and its tabs read these all the time, mostly without observing them. */
const kept = computed({ keepAlive: true });

interface LevelTable {
  readonly levelsModel: AchievementLevelsModel;
}

/** What levels give, and which of it waits. */
export class LevelRewards {
  constructor(
    private readonly table: LevelTable,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  /** By the frame, in the order of the levels. */
  @kept get profileFrameRewards(): ReadonlyMap<string, PackageModel> {
    return this.mapProduct2Package(CoinProductType.ProfileFrame);
  }

  /** By the tile set, in the order of the levels. */
  @kept get tileSetRewards(): ReadonlyMap<string, PackageModel> {
    return this.mapProduct2Package(CoinProductType.Tileset);
  }

  /** The levels that give frames, by the package. */
  @kept get packageIdentifier2LevelModel(): ReadonlyMap<string, AchievementLevelModel> {
    const frames = this.packages.filter(([, pack]) => pack.firstProduct?.product_type === CoinProductType.ProfileFrame);
    return new Map(frames.map(([level, { package_identifier }]) => [package_identifier, level]));
  }

  private mapProduct2Package(type: CoinProductType): ReadonlyMap<string, PackageModel> {
    return new Map(
      this.packages.flatMap(([, pack]) => {
        const product = pack.firstProduct;
        return product?.product_type === type ? [[product.product_identifier, pack] as const] : [];
      }),
    );
  }

  private get packages(): readonly (readonly [AchievementLevelModel, PackageModel])[] {
    return this.table.levelsModel.levels.flatMap(level => {
      const pack = this.economyStore.getPackageModel(level.grant.level_up_reward_package_identifier ?? '');
      return pack ? [[level, pack] as const] : [];
    });
  }

  @kept private get levelsByPackage(): ReadonlyMap<string | undefined, number> {
    const levels = new Map<string | undefined, number>();
    for (const { grant, level } of this.table.levelsModel.levels)
      for (const id of [grant.backfill_reward_package_identifier, grant.level_up_reward_package_identifier])
        if (id && !levels.has(id)) levels.set(id, level);
    return levels;
  }

  /** NaN for a package that no level gives. */
  readonly toLevel = (packageId: string): number => this.levelsByPackage.get(packageId) ?? Number.NaN;

  @kept private get claimableLevels(): ReadonlySet<number | undefined> {
    // Rewards for games of old name only their package.
    return new Set(
      this.economyStore.rewards.unclaimedAchievementRewardsItems.map(
        ({ data }) => data.granting_level ?? this.toLevel(data.package_identifier ?? ''),
      ),
    );
  }

  readonly isLevelRewardClaimable = (level: number): boolean => this.claimableLevels.has(level);

  /** For the inventory: what waits to be claimed first, the rest by its level, and last what no level gives. */
  readonly sort = (packages: readonly PackageModel[]): PackageModel[] => {
    const levelOf = ({ package_identifier }: PackageModel) => this.toLevel(package_identifier);
    const isClaimable = (pack: PackageModel) => this.isLevelRewardClaimable(levelOf(pack));
    const rankOf = (pack: PackageModel) => levelOf(pack) || Infinity;
    const others = packages.filter(pack => !isClaimable(pack));
    return [...packages.filter(isClaimable), ...others.sort((a, b) => (rankOf(a) < rankOf(b) ? -1 : 1))];
  };
}
