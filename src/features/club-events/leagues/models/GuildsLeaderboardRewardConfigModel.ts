import { action, compareStructural, observable } from 'mobx';
import { map, Model, raw, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type { RollPreview } from '@/features/economy';

/** A product that a rank brings. */
export interface RankReward {
  readonly quantity?: number;
  /** The picture of a box. */
  readonly thumbnail?: string;
  /** Only of a box, which is filled when it opens. */
  readonly roll_definition?: { readonly roll_preview?: readonly RollPreview[] };
}
/** By product. */
export type RankRewards = Readonly<Record<string, RankReward>>;

const isList = (value: unknown): value is readonly RankRewards[] =>
  Array.isArray(value) && value.every(rank => isObject(rank) && Object.values(rank).every(isObject));

/** What every member of a club gets at the end of a week. */
export class GuildsLeaderboardRewardConfigModel extends Model {
  /** By tier, from the first rank on. */
  @serialisable(map(raw())) readonly reward = observable.map<string, readonly RankRewards[]>([], { deep: false });

  /** A tier that has not changed keeps its list. So does one that the document no longer names. */
  @action update(document: object): void {
    for (const [tier, ranks] of Object.entries(document)) {
      if (isList(ranks) && !compareStructural(ranks, this.reward.get(tier))) this.reward.set(tier, ranks);
    }
  }

  rewardsFor(tier: string | undefined, rank: number): RankRewards | undefined {
    return tier === undefined ? undefined : this.reward.get(tier)?.[rank - 1];
  }
}
