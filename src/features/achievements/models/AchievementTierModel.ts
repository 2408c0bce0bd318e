import { lazyObservable, Model, raw, serialisable, takeFields } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';

type Texts = Readonly<Partial<Record<LocaleCode, string>>>;

/** Loose products that come with a reward. */
export interface GrantedProduct {
  readonly product_identifier: string;
  readonly quantity: number;
}

/** One step of an achievement. Its definition and the player's progress arrive apart. */
export class AchievementTierModel extends Model {
  /** From 1. */
  @serialisable() @lazyObservable accessor index = 0;
  @serialisable(raw()) @lazyObservable accessor title: Texts = {};
  /** What is to be done within this tier alone. */
  @serialisable() @lazyObservable accessor target_score = 0;
  /** The achievement's score with which the tier is reached. */
  @serialisable() @lazyObservable accessor cumulative_target_score = 0;
  @serialisable() @lazyObservable accessor score = 0;
  /** By the server's clock, in ISO form. */
  @serialisable() @lazyObservable accessor completed_at = '';
  /** Pages towards the next level. */
  @serialisable() @lazyObservable accessor xp_granted = 0;
  @serialisable(raw()) @lazyObservable accessor coin_products_granted: readonly GrantedProduct[] = [];

  /** Takes over the fields that are declared here, and of them what fits. */
  update(record: object): void {
    takeFields(this, record);
  }

  markComplete(date: Date = TimeUtils.serverDate): void {
    this.completed_at = date.toISOString();
  }

  get isCompleted(): boolean {
    return this.completed_at !== '';
  }

  /** In milliseconds; nothing while the tier is open. */
  get completedDate(): number | undefined {
    return Date.parse(this.completed_at) || undefined;
  }

  get isFirst(): boolean {
    return this.index === 1;
  }

  get localizedTitle(): string {
    return LocUtils.textIn(this.title);
  }

  /** Whether enough is known of it to show it. */
  get isValid(): boolean {
    const { cumulative_target_score, index, target_score, title } = this;
    return index > 0 && Boolean(title.en) && target_score > 0 && cumulative_target_score > 0;
  }
}
