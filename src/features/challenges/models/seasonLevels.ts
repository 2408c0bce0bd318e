import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PackageModel } from '@/features/economy';

/** The track a reward belongs to, and its kind of level. Perks are no rewards of a level: they come with a pass. */
export const SeasonRewardType = {
  BonusFree: 'BonusFree',
  BonusVIP: 'BonusVip',
  Free: 'Free',
  PerkAdsFree: 'PerkAdsFree',
  PerkFreeSoloChallengeTicketRefill: 'PerkFreeSoloChallengeTicketRefill',
  PerkSoloChallengeTokens: 'PerkSoloChallengeTokens',
  VIP: 'VIP',
} as const;
export type SeasonRewardType = (typeof SeasonRewardType)[keyof typeof SeasonRewardType];

export interface SeasonRewardRecord {
  readonly package_identifier: string;
  /** To be had in this season alone. */
  readonly is_exclusive?: boolean;
}

/** One level of a season as the server sends it. They come in order, bonus levels last. */
export interface SeasonLevelRecord {
  readonly level: number;
  readonly is_bonus?: boolean;
  /** From the level before to this one. */
  readonly points_to_level: number;
  /** Days after the season's start from which the level can be bought. */
  readonly day_catch_up_available?: number;
  readonly free?: SeasonRewardRecord | null;
  readonly vip?: SeasonRewardRecord | null;
}

/** What a level gives on one track. */
export class SeasonReward {
  readonly isExclusive: boolean;
  readonly packageIdentifier: string;

  constructor(
    /** From 0. */
    readonly level: number,
    readonly isBonus: boolean,
    readonly isVip: boolean,
    record: SeasonRewardRecord,
  ) {
    this.isExclusive = record.is_exclusive === true;
    this.packageIdentifier = record.package_identifier;
  }

  get type(): SeasonRewardType {
    if (this.isBonus) return this.isVip ? SeasonRewardType.BonusVIP : SeasonRewardType.BonusFree;
    return this.isVip ? SeasonRewardType.VIP : SeasonRewardType.Free;
  }

  /** As players read it: from 1. */
  get displayLevel(): number {
    return this.level + 1;
  }

  /** Observable: a stored season is there before the goods are. */
  get packageModel(): PackageModel | undefined {
    return DependencyContainer.find(DomainStoreTypes.Economy)?.getPackageModel(this.packageIdentifier);
  }

  get isCosmetic(): boolean {
    return this.packageModel?.firstProduct?.isCosmetic === true;
  }
}

/** One step of a season. */
export class SeasonLevelReward {
  readonly level: number;
  readonly isBonus: boolean;
  readonly rewardFree: SeasonReward | undefined;
  readonly rewardVip: SeasonReward | undefined;
  readonly pointsToLevel: number;
  readonly dayCatchUpAvailable: number | undefined;

  constructor(
    record: SeasonLevelRecord,
    /** Points from the season's start to this level. */
    readonly cumulativePointsToLevel: number,
  ) {
    this.level = record.level;
    this.isBonus = record.is_bonus === true;
    this.pointsToLevel = record.points_to_level;
    this.dayCatchUpAvailable = record.day_catch_up_available;
    this.rewardFree = record.free ? new SeasonReward(this.level, this.isBonus, false, record.free) : undefined;
    this.rewardVip = record.vip ? new SeasonReward(this.level, this.isBonus, true, record.vip) : undefined;
  }

  get hasFreeReward(): boolean {
    return this.rewardFree !== undefined;
  }
}

export function seasonLevelsFrom(records: readonly SeasonLevelRecord[]): readonly SeasonLevelReward[] {
  let points = 0;
  return records.map(record => new SeasonLevelReward(record, (points += record.points_to_level)));
}
