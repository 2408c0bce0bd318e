import { DependencyContainer, ServiceTypes } from '@/core/container';
import {
  identifier,
  lazyComputed,
  lazyObservable,
  list,
  Model,
  object,
  raw,
  serialisable,
  takeFields,
} from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { isObject } from '@/core/utils/isObject';
import type { AchievementCategory } from './AchievementCategory';
import { AchievementStatus } from './AchievementStatus';
import { AchievementTierModel } from './AchievementTierModel';

const kTag = 'AchievementModel getTier';
/** No ladder is that long: an index beyond it is none. */
const kMostTiers = 100;

interface CountedText {
  readonly singular?: string;
  readonly plural?: string;
}

/** A goal for a whole career, in tiers. */
export class AchievementModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = 0;
  /** How far the player is, over all tiers. */
  @serialisable() @lazyObservable accessor cumulative_score = 0;
  /** In their order. */
  @serialisable(list(object(AchievementTierModel))) @lazyObservable accessor tiers: readonly AchievementTierModel[] =
    [];
  @serialisable() @lazyObservable accessor image = '';
  @serialisable(raw()) @lazyObservable accessor description: Readonly<Partial<Record<LocaleCode, CountedText>>> = {};
  @serialisable() @lazyObservable accessor category: AchievementCategory | undefined;
  @serialisable() @lazyObservable accessor status: AchievementStatus = AchievementStatus.Active;

  /** Keeps what the record does not mention. Of a broken one the rest is taken. */
  update({ tiers, ...fields }: Readonly<Record<string, unknown>>): void {
    takeFields(this, fields, ['cumulative_score', 'image', 'description', 'category', 'status']);
    if (Array.isArray(tiers)) this.updateTiers(tiers.filter(isObject));
  }

  private updateTiers(records: readonly object[]): void {
    const tiers = [...this.tiers];
    for (const record of records as readonly { readonly index?: unknown }[]) {
      const index = Number(record.index);
      if (!Number.isInteger(index) || index < 1 || index > kMostTiers) continue;
      // A gap is filled with tiers of which nothing is known yet.
      while (tiers.length < index) tiers.push(new AchievementTierModel());
      tiers[index - 1]!.update({ ...record, index });
    }
    if (tiers.length !== this.tiers.length) this.tiers = tiers;
  }

  /** The score may be from before: it counts as reached, too. */
  markTierComplete(index: number, date?: Date): void {
    for (const tier of this.tiers) {
      if (tier.index !== index) continue;
      if (!tier.isCompleted) tier.markComplete(date);
      this.cumulative_score = Math.max(this.cumulative_score, tier.cumulative_target_score);
    }
  }

  getTier(index: number): AchievementTierModel | null {
    const tier = this.tiers[index - 1];
    if (tier) return tier;
    const problem =
      index < 1 ? `Invalid tier index: ${index}` : `Missing data for completed tier at index: ${index - 1}`;
    DependencyContainer.get(ServiceTypes.Logging).error(kTag, `${problem}, id: ${this.id}"`);
    return null;
  }

  /** Whether it is known what the achievement is about, and not only how far the player is. */
  get isDefined(): boolean {
    return Object.keys(this.description).length > 0;
  }

  @lazyComputed get completedTierCount(): number {
    return this.tiers.filter(({ isCompleted }) => isCompleted).length;
  }

  private get firstOpen(): number {
    return this.tiers.findIndex(({ isCompleted }) => !isCompleted);
  }

  /** The first that is open, or the last one. */
  @lazyComputed get currentTier(): AchievementTierModel | undefined {
    return this.tiers.at(this.firstOpen);
  }

  /** The one before the first that is open, or the last one. */
  @lazyComputed get lastCompletedTier(): AchievementTierModel | null {
    const { firstOpen } = this;
    return this.tiers.at(firstOpen < 0 ? -1 : Math.max(0, firstOpen - 1)) ?? null;
  }

  /** Whether it can show. It hides while the score has passed a tier that the server has not booked yet. */
  @lazyComputed get isValid(): boolean {
    const { cumulative_score, currentTier, description, image, tiers } = this;
    const { plural, singular } = description.en ?? {};
    if (!image || !plural || !singular || !currentTier || !tiers.every(({ isValid }) => isValid)) return false;
    return currentTier.isCompleted || currentTier.cumulative_target_score > cumulative_score;
  }
}
