/*
 * Holds one collection: its things, prize, coins, settings and dates, together with marks of what
 * the player has seen. validateResponse checks a raw record, while update takes contents that are
 * already parsed; the order of the two is left to the caller. Nearly everything else is derived
 * from those fields on reading. Progress towards the prize is counted from the items and does not
 * consult the capstone's own unlocked flag. Dates are stored in seconds and compared with server
 * time in milliseconds, so each getter converts them.
 */
import { identifier, lazyComputed, lazyObservable, Model, list, object, raw, serialisable } from '@/core/model';
import type { RecordCopies } from '@/core/model/serialisable';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { CoinProductModel } from '@/features/economy';
import { serverAssetSource, type ServerAssets } from '@/ui/pictures/serverAssets';
import { FeatureTaxonomy } from '../taxonomy/words';
import type { CollectionRecord } from './CollectionRecord';
import { CollectionItemModel } from './CollectionItemModel';
import { collectionThemeFrom, getThemeFromStyle } from './collectionTheme';
import { CollectionUtils } from './CollectionUtils';
import { CollectionValidationError } from './CollectionValidationError';
import { type ItemsByType, itemsByType, typesOfItems } from './itemsByType';
import { countText, type ItemKind, nameText } from './itemTexts';

const kTag = 'CollectionModel';

interface Localization {
  readonly collection_name?: string;
  readonly tileset_preview_letter?: string;
  readonly tileset_preview_point_value?: number | string;
}

/** How a collection wants to be shown. Its colours stand here, too. */
export interface CollectionConfigs extends Readonly<Record<string, unknown>> {
  readonly localizations?: Readonly<Partial<Record<LocaleCode, Localization>>>;
  readonly assets?: ServerAssets;
  /** It goes when it is over, whatever the player has of it. */
  readonly hideExpired?: boolean;
  readonly reminderOverlayDaysCount?: number;
  readonly collectionItemUnlockableDialogCooldownMs?: number;
}

/** What `update` takes over, once it has been read from a payload. */
interface CollectionContents {
  readonly items: readonly CollectionItemModel[];
  /**
   * One item here, although a payload carries it inside a map, as it does the items.
   */
  readonly capstone: CollectionItemModel;
  readonly collection_coins: readonly CoinProductModel[];
  readonly client_configs: CollectionConfigs;
  readonly min_versions: Readonly<Record<string, unknown>>;
  readonly started_at: number;
  readonly expiry_at: number;
}

/**
 * Object() turns null and undefined into an object without keys, so a missing field counts as
 * empty just like {} or [].
 */
const isEmpty = (value: unknown): boolean => Object.keys(Object(value) as object).length === 0;

/**
 * Both marks are made on the model itself and are left alone by update, so contents from a payload
 * cannot supply them.
 */
export const copiedCollections: RecordCopies = {
  id: 'id',
  marks: ({ hasBeenViewed, reminderDialogSurfaceCount }) => ({ hasBeenViewed, reminderDialogSurfaceCount }),
};

/** Things to wear and to show, for a time and for coins of their own. Players who have them all get the prize, the capstone. */
export class CollectionModel extends Model {
  /** A number as text. Collections that developers make have letters in theirs. */
  @serialisable(identifier()) @lazyObservable accessor id = '';
  @serialisable(list(object(CollectionItemModel))) @lazyObservable accessor items: readonly CollectionItemModel[] = [];
  @serialisable(object(CollectionItemModel)) @lazyObservable accessor capstone: CollectionItemModel | undefined;
  /** The first one counts wherever there is room for one. */
  @serialisable(CollectionUtils.coins()) @lazyObservable accessor collection_coins: readonly CoinProductModel[] = [];
  @serialisable(raw()) @lazyObservable accessor client_configs: CollectionConfigs | undefined;
  @serialisable(raw()) @lazyObservable accessor min_versions: Readonly<Record<string, unknown>> | undefined;
  /** Seconds, both. */
  @serialisable() @lazyObservable accessor started_at = 0;
  @serialisable() @lazyObservable accessor expiry_at = 0;
  @serialisable() @lazyObservable accessor hasBeenViewed = false;
  @serialisable() @lazyObservable accessor reminderDialogSurfaceCount: number | null = null;

  /** Developers have changed it on this device. */
  @serialisable() @lazyObservable accessor isDebugged = false;

  /**
   * Unlike the fields above, this and the validation errors are not serialisable: a model that is
   * read back starts without them.
   */
  @lazyObservable accessor sessionDataFetched = false;
  @lazyObservable accessor validationErrors: readonly CollectionValidationError[] | undefined;

  /** What a payload lacks without which nothing can be shown. */
  validateResponse({ capstone, collection_coins, items }: Partial<CollectionRecord>): CollectionValidationError[] {
    const { MissingCapstone, MissingCollectionCoin, MissingItems } = CollectionValidationError;
    // Collects every lack instead of stopping at the first, so one payload can give up to three
    // errors. They are returned and logged, but not stored; addValidationError does that.
    const errors = [
      ...(isEmpty(capstone) ? [MissingCapstone] : []),
      ...(isEmpty(items) ? [MissingItems] : []),
      ...(isEmpty(collection_coins) ? [MissingCollectionCoin] : []),
    ];
    for (const error of errors) DependencyContainer.find(ServiceTypes.Logging)?.error(kTag, `${this.id}: ${error}`);
    return errors;
  }

  addValidationError(error: CollectionValidationError): void {
    // Puts a new array in place of the old one, since the field is undefined at first and its type
    // is readonly.
    this.validationErrors = [...(this.validationErrors ?? []), error];
  }

  /** All at once: no screen sees a part of it. */
  update(contents: CollectionContents): void {
    // Id, viewed mark, reminder count, session flag and debug flag are not touched, so a refresh
    // keeps them.
    this.items = contents.items;
    this.capstone = contents.capstone;
    this.collection_coins = contents.collection_coins;
    this.client_configs = contents.client_configs;
    this.min_versions = contents.min_versions;
    this.started_at = contents.started_at;
    this.expiry_at = contents.expiry_at;
  }

  setSessionDataFetched(): void {
    this.sessionDataFetched = true;
  }

  resetSessionDataFetched(): void {
    this.sessionDataFetched = false;
  }

  markViewed(): void {
    this.hasBeenViewed = true;
  }

  markReminderDialogSurfaced(): void {
    // Null means never surfaced and counts as 0, so the first call gives 1.
    this.reminderDialogSurfaceCount = (this.reminderDialogSurfaceCount ?? 0) + 1;
  }

  // For developers

  debugResetReminderDialogSurfacing(): void {
    this.reminderDialogSurfaceCount = null;
  }

  debugSetStartSeconds(seconds: number): void {
    this.started_at = seconds;
    this.isDebugged = true;
  }

  debugSetEndSeconds(seconds: number): void {
    this.expiry_at = seconds;
    this.isDebugged = true;
  }

  /**
   * Finds things by product identifier and not by object, so an equal item from elsewhere will do.
   * Locking also clears the time, or the old one would still count in capstoneOwnedSince.
   */
  debugSetUnlockItem({ product_identifier: id }: CollectionItemModel, unlocked: boolean): void {
    this.isDebugged = true;
    for (const item of this.items.filter(({ product_identifier }) => product_identifier === id)) {
      if (unlocked) item.unlock();
      else Object.assign(item, { unlocked: false, owned_since: null });
    }
    // Has to follow the loop, because the check counts the items' new states. If they are owned
    // since 100 and 250, the prize gets 250.
    if (this.isCapstoneUnlocked) this.capstone?.unlock(this.capstoneOwnedSince);
  }

  get isMock(): boolean {
    // An id such as '123' converts to a number; one such as 'test_a' gives NaN and marks a mock.
    return Number.isNaN(Number(this.id));
  }

  /**
   * A mock counts as fetched from the start, whatever the flag says.
   */
  get wasDataFetchedThisSession(): boolean {
    return this.isMock || this.sessionDataFetched;
  }

  // Its time

  @lazyComputed get isActive(): boolean {
    // Start is inclusive, end exclusive: from 1000 to 2000 it is active at 1000 and no longer at
    // 2000. The comparison with 0 needs timeUntil to stop at 0 for moments gone by.
    const { expiry_at, started_at } = this;
    return (
      TimeUtils.timeUntil(started_at * kSecondInMillis) === 0 && TimeUtils.timeUntil(expiry_at * kSecondInMillis) > 0
    );
  }

  /** Also after its end. */
  @lazyComputed get hasStarted(): boolean {
    return TimeUtils.timeUntil(this.started_at * kSecondInMillis) === 0;
  }

  /** In steps of a second; negative after the end. */
  get timeRemainingInMillis(): number {
    // Within an hour of the end, on either side, the clock is asked for steps of a second,
    // otherwise of a minute, so observers far from the end have less to follow. Rounding gives
    // whole seconds: with expiry_at 5000 and now at 4,990,400 ms, now becomes 4990 and the result
    // 10,000.
    const end = this.expiry_at * kSecondInMillis;
    const isClose = Math.abs(end - TimeUtils.serverTime) < kHourInMillis;
    const now = TimeUtils.serverNow(isClose ? kSecondInMillis : kMinuteInMillis);
    return (this.expiry_at - Math.round(now / kSecondInMillis)) * kSecondInMillis;
  }

  /** How long it has been over; 0 before the end. */
  get expiryTimeInMillis(): number {
    return Math.max(0, -this.timeRemainingInMillis);
  }

  // How far the player is

  @lazyComputed get capstoneUnlockProgress(): number {
    // The prize is not among the items, so it counts neither here nor in the goal.
    return this.items.filter(({ unlocked }) => unlocked).length;
  }

  get capstoneUnlockGoal(): number {
    return this.items.length;
  }

  get isCapstoneUnlocked(): boolean {
    // With no items 0 equals 0, so an empty collection counts as complete.
    return this.capstoneUnlockProgress === this.capstoneUnlockGoal;
  }

  /** Since the last thing was unlocked. */
  get capstoneOwnedSince(): number | null {
    // Things without a time count as 0: 100, null and 250 give 250. The leading 0 keeps Math.max
    // from returning -Infinity for an empty list.
    return this.isCapstoneUnlocked ? Math.max(0, ...this.items.map(({ owned_since }) => owned_since ?? 0)) : null;
  }

  get status(): string {
    const { complete, expiredComplete, expiredIncomplete, inProgress } = FeatureTaxonomy;
    // Two questions give four words: whether it is running, and whether all things are unlocked.
    // The player's last unlock changes the word at once, even before the end.
    if (this.isActive) return this.isCapstoneUnlocked ? complete : inProgress;
    return this.isCapstoneUnlocked ? expiredComplete : expiredIncomplete;
  }

  // What it wants

  get hideExpired(): boolean {
    // Nothing but a real true hides it; a text or a missing setting does not.
    return this.client_configs?.hideExpired === true;
  }

  get reminderOverlayDaysCount(): number {
    const { reminderOverlayDaysCount } = this.client_configs ?? {};
    // A function, so Config is asked only if the collection has no number of its own. A 0 from the
    // collection is kept, since ?? skips only null and undefined.
    const usual = () =>
      DependencyContainer.get(DomainStoreTypes.Config).getNumber('CollectionReminderOverlayDaysCount');
    return reminderOverlayDaysCount ?? usual();
  }

  get localizedConfigData(): Localization | null {
    return LocUtils.chooseFromLocaleMap(this.client_configs?.localizations) ?? null;
  }

  get localizedCollectionName(): string {
    return this.localizedConfigData?.collection_name ?? '';
  }

  get localizedTilesetPreviewLetter(): string {
    return this.localizedConfigData?.tileset_preview_letter ?? '';
  }

  get localizedTilesetPreviewPointValue(): number | string | undefined {
    // Has no fallback, unlike the name and the letter, so that a caller can tell a missing value
    // from 0.
    return this.localizedConfigData?.tileset_preview_point_value;
  }

  @lazyComputed get collectionThemeConfig() {
    return collectionThemeFrom(this.client_configs);
  }

  readonly getThemeFromStyle = getThemeFromStyle;

  /** Null where the collection brings no pictures. In the player's language. */
  readonly getAssetSourceByKey = (key: string): { readonly uri: string } | null =>
    serverAssetSource(this.client_configs?.assets, key) ?? null;

  // What is in it

  /** The cheapest first. */
  @lazyComputed get sortedItems(): readonly CollectionItemModel[] {
    // Sorts a copy, so items keeps its order. A thing without a cost counts as 0: costs of 30,
    // none and 10 come out as none, 10, 30. Equal costs stay in their given order.
    return this.items.toSorted((a, b) => (a.cost?.cost ?? 0) - (b.cost?.cost ?? 0));
  }

  @lazyComputed get allItemsByType(): ItemsByType {
    return itemsByType(this.items);
  }

  @lazyComputed get allItemsWithCapstoneByType(): ItemsByType {
    // The prize goes in first, and so comes before other things of its type if itemsByType keeps
    // the order it is given.
    return itemsByType(this.capstone ? [this.capstone, ...this.items] : this.items);
  }

  // "3 stickers", without the prize

  get localizedStickerCount(): string {
    return countText('sticker', this.allItemsByType.stickers.length);
  }
  get localizedTilesetCount(): string {
    return countText('tileset', this.allItemsByType.tilesets.length);
  }
  get localizedProfileFrameCount(): string {
    return countText('frame', this.allItemsByType.profileFrames.length);
  }

  // "Stickers", with the prize, which counts for two

  get localizedStickerNamePlural(): string {
    return this.nameOf('sticker', 'stickers');
  }
  get localizedTilesetNamePlural(): string {
    return this.nameOf('tileset', 'tilesets');
  }
  get localizedProfileFrameNamePlural(): string {
    return this.nameOf('frame', 'profileFrames');
  }

  /**
   * The list already contains the prize, and isPrize adds it once more. One sticker plus a sticker
   * as prize gives 2 + 1 = 3; a prize that is the only one of its kind gives 1 + 1 = 2, so
   * nameText is never asked about a single one there.
   */
  private nameOf(kind: ItemKind, type: keyof typeof typesOfItems): string {
    const isPrize = this.capstone?.product_type === typesOfItems[type];
    return nameText(kind, this.allItemsWithCapstoneByType[type].length + Number(isPrize));
  }
}
