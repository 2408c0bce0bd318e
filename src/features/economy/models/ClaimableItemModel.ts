import { identifier, lazyObservable, Model, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type { ClaimType } from './ClaimType';
import { replaced } from './recordSchemas';

/** What the server says of a waiting reward. Most members belong to the feature that gives it. */
export interface ClaimableData {
  /** A `ClaimType`; challenges name themselves: their type, "::" and their id. */
  readonly claim_type?: ClaimType | (string & {});
  readonly package_identifier?: string;
  /** Loose products: how much of each. */
  readonly coin_products?: Readonly<Record<string, number>>;
  readonly product_id?: string;
  /** The challenge of a season, and the challenge whose goal gave the reward. */
  readonly challenge_id?: string | number;
  readonly granted_from_challenge_id?: string | number;
  /** Which of its goals that was. */
  readonly granted_from_goal_index?: number;
  /** Until when it can be claimed, in ISO form. */
  readonly expires_at?: string;
  readonly level?: number;
  readonly vip?: boolean;
  readonly bonus_level?: number | boolean;
  readonly granting_level?: number;
  readonly achievement_id?: string | number;
  readonly achievement_tier_index?: number;
}

/** Many features look into these texts. */
const texts: readonly string[] = ['claim_type', 'expires_at', 'package_identifier'] satisfies (keyof ClaimableData)[];

const readData = (data: unknown): unknown =>
  isObject(data)
    ? Object.fromEntries(
        Object.entries(data).filter(([name, value]) => !texts.includes(name) || typeof value === 'string'),
      )
    : {};

export interface ClaimableRecord {
  readonly id: number;
  readonly data: ClaimableData;
}

/** A reward that waits until the player claims it. */
export class ClaimableItemModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = 0;
  @serialisable(replaced(readData)) @lazyObservable accessor data: ClaimableData = {};

  update(record: ClaimableRecord): void {
    this.updateFromJson(record);
  }
}
