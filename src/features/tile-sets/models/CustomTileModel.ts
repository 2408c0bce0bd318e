import { lazyObservable, Model, raw, serialisable, takeFields } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isHexColour } from '@/core/utils/colours';
import { CustomTileRarity } from '@/features/board';
import { FeatureSource } from '@/features/economy';

type Texts = Readonly<Partial<Record<LocaleCode, string>>>;

/** A tile set as the server describes it: the same for every player. */
export class CustomTileModel extends Model {
  /** Also its product identifier. */
  @serialisable() @lazyObservable accessor tileset_id = '';
  @serialisable() @lazyObservable accessor name = '';
  @serialisable(raw()) @lazyObservable accessor name_localizations: Texts = {};
  /** The name of the paint that the set is earned with. */
  @serialisable(raw()) @lazyObservable accessor doober_name_localizations: Texts = {};
  /** Stands above a featured set. */
  @serialisable(raw()) @lazyObservable accessor header_title: Texts = {};
  @serialisable() @lazyObservable accessor header_image = '';
  @serialisable() @lazyObservable accessor rarity: CustomTileRarity = CustomTileRarity.Common;
  /** How much paint completes the set. Nothing while the server has not told. */
  @serialisable() @lazyObservable accessor collection_target: number | undefined;
  /** A live event awards it. */
  @serialisable() @lazyObservable accessor is_feature_earned = false;
  /** The end of a limited set, as a date. */
  @serialisable() @lazyObservable accessor expires_at = '';
  @serialisable() @lazyObservable accessor feature_source: FeatureSource | '' = '';
  /** What is missing may be bought with coins shortly before the end. */
  @serialisable() @lazyObservable accessor desperate_buy_available = false;
  @serialisable() @lazyObservable accessor theme_color = '';
  @serialisable() @lazyObservable accessor themed_background_color = '';
  /** The colour of the letter and its points. */
  @serialisable() @lazyObservable accessor text_color = '';
  /** For the board, as they came. */
  @serialisable(raw()) @lazyObservable accessor tile_colors: unknown;
  @serialisable(raw()) @lazyObservable accessor tile_color_intervals: readonly unknown[] | undefined;
  @serialisable() @lazyObservable accessor meld_texture: string | undefined;
  @serialisable() @lazyObservable accessor particle_texture: string | undefined;

  /** Takes over the fields that are declared here, and of them what fits. */
  update(record: object): void {
    takeFields(this, record);
  }

  get isFeatureEarnedTile(): boolean {
    return this.is_feature_earned;
  }

  /** Milliseconds; 0 without an end. */
  get expiryTimeMillis(): number {
    return Date.parse(this.expires_at) || 0;
  }

  /** Milliseconds, by the minute: what observes it runs again. */
  get timeRemaining(): number {
    return Math.max(0, this.expiryTimeMillis - TimeUtils.serverNow(kMinuteInMillis));
  }

  /** True without an end, too. */
  get isExpired(): boolean {
    return this.timeRemaining === 0;
  }

  /** The colour of a tile before its picture has come, and where it cannot be had: the letter must be readable. */
  get plainColour(): string | undefined {
    const [top] = Array.isArray(this.tile_colors) ? (this.tile_colors as readonly unknown[]) : [];
    return [top, this.theme_color].find(colour => typeof colour === 'string' && isHexColour(colour)) as
      | string
      | undefined;
  }

  get localizedHeaderTitle(): string {
    return LocUtils.textIn(this.header_title);
  }

  /** The store has sold sets of these kinds. */
  get isFromStore(): boolean {
    const { Common, Deluxe, Premium } = CustomTileRarity;
    return [Common, Deluxe, Premium].some(rarity => rarity === this.rarity);
  }

  get featureSource(): FeatureSource {
    return this.feature_source || FeatureSource.None;
  }
}
