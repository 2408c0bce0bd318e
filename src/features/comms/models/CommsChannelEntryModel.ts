/*
 * Reads a promotion out of raw JSON through getters that check each value's type and fall back to
 * a harmless default, so callers need not know how complete the entry is. Nothing is cached: each
 * getter works on the current jsonEntryObject. Texts go through textOf, which looks for the
 * player's language first, and pictures through pictureOf, which joins a folder and a name. The
 * times are in seconds in the JSON and are compared with the server's clock.
 */
import { isSecureAddress } from '@/core/build/isSecureAddress';
import type { Json } from '@/core/model/mapping';
import { LocUtils } from '@/core/text/LocUtils';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { FastImageSourceFallback, optimizeRemoteImageUriScale } from '@/ui/pictures/remoteSources';
import { CommsChannelCtaType, CommsChannelTemplate, CommsChannelType } from './commsChannelNames';

/** How the web page behind a promotion opens. */
interface CommsWebViewOptions {
  readonly title?: string;
  readonly use_bridge?: boolean;
  readonly hide_ad_banner?: boolean;
  readonly wait_for_loaded_command?: boolean;
  readonly open_links_in_browser?: boolean;
  readonly timeout_ms?: number;
}

/**
 * No conversion: a number where a text is expected gives an empty text, and the text "60" gives
 * the number 0.
 */
const textFrom = (value: unknown): string => (typeof value === 'string' ? value : '');
const numberFrom = (value: unknown): number => (typeof value === 'number' ? value : 0);

/** One of the makers' promotions, as the experiments bring it. Any of its fields may be missing. */
export class CommsChannelEntryModel {
  constructor(public jsonEntryObject: Json) {}

  /**
   * Swaps the data under the same model, so whoever holds the model reads the new entry from then
   * on.
   */
  updateJsonEntryObject(entry: Json): void {
    this.jsonEntryObject = entry;
  }

  /** The text in the player's language, or else the one that is meant for all. */
  static readonly getConfigLocalization = (source: Json, key: string): string => {
    const own = source[LocUtils.getCurrentLocaleCode()];
    // An empty text counts as missing. With title_text "News" at the top and "Nouvelles" under the
    // player's locale code, the answer is "Nouvelles"; if that one is empty or absent, it is
    // "News".
    return (isObject(own) && textFrom(own[key])) || textFrom(source[key]);
  };

  /** In seconds, like the end. */
  get startTimeEpoch(): number {
    return numberFrom(this.jsonEntryObject.start_date);
  }

  get endTimeEpoch(): number {
    return numberFrom(this.jsonEntryObject.end_date);
  }

  /** Observable: it ends by itself. */
  get isEntryActive(): boolean {
    // The server's time comes in milliseconds and is brought to seconds here, to match the entry's
    // dates.
    const now = TimeUtils.serverNow(kMinuteInMillis) / kSecondInMillis;
    // The start is included and the end is not. A missing start reads as 0 and so has long passed,
    // but a missing end also reads as 0, and such an entry is never active.
    return this.startTimeEpoch <= now && now < this.endTimeEpoch;
  }

  /**
   * Only a real true counts, here and in the other flags; a missing flag or the text "true" is
   * false.
   */
  get showForPayers(): boolean {
    return this.jsonEntryObject.show_for_payers === true;
  }

  get showForFree(): boolean {
    return this.jsonEntryObject.show_for_free === true;
  }

  get commsType(): CommsChannelType {
    const { Default, Referral } = CommsChannelType;
    // Types that are not known here are treated as Default, just as templates other than C become
    // A.
    return this.jsonEntryObject.type === Referral ? Referral : Default;
  }

  get title(): string {
    return this.textOf('title_text');
  }

  get subtitle(): string {
    return this.textOf('subtitle_text');
  }

  get leftHeader(): string {
    return this.textOf('header_left');
  }

  get rightHeader(): string {
    return this.textOf('header_right');
  }

  get ctaText(): string {
    return textFrom(this.jsonEntryObject.cta_text);
  }

  get ctaType(): string {
    return textFrom(this.jsonEntryObject.cta_type);
  }

  get ctaUrl(): string {
    return textFrom(this.jsonEntryObject.cta_link);
  }

  get webviewOptions(): CommsWebViewOptions | undefined {
    const { webview_options: options } = this.jsonEntryObject;
    // Only the whole is checked to be an object; the fields inside are passed on as they came.
    return isObject(options) ? options : undefined;
  }

  get featureId(): string {
    return textFrom(this.jsonEntryObject.feature_id);
  }

  get templateId(): CommsChannelTemplate {
    const { A, C } = CommsChannelTemplate;
    return this.jsonEntryObject.template_id === C ? C : A;
  }

  /** What its news page holds, if it leads to one. */
  get screenConfig(): Json | undefined {
    const { screen_config: config } = this.jsonEntryObject;
    // Both must hold: the entry's button leads to a news page, and the config is an object. A
    // config beside another kind of button is ignored.
    return this.ctaType === CommsChannelCtaType.ScreenConfig && isObject(config) ? config : undefined;
  }

  get disableCarouselSurfacing(): boolean {
    return this.jsonEntryObject.disable_carousel_surfacing === true;
  }

  get WOTDTakeover(): boolean {
    return this.jsonEntryObject.WOTD_takeover === true;
  }

  /** A text keeps the nought of "5.10". */
  get minIosAppVersion(): string {
    return this.versionOf('min_app_version_ios');
  }

  get minAndroidAppVersion(): string {
    return this.versionOf('min_app_version_android');
  }

  get cooldownMinutes(): number {
    return numberFrom(this.jsonEntryObject.cooldown_minutes);
  }

  get backgroundImageUrl() {
    return this.pictureOf('background_image');
  }

  get leftImageUrl() {
    return this.pictureOf('image_left');
  }

  get rightImageUrl() {
    return this.pictureOf('image_right');
  }

  get hasTranslations(): boolean {
    const { translation_text: translations } = this.jsonEntryObject;
    // A single key is not enough: with just one, the texts are read from the entry itself.
    return isObject(translations) && Object.keys(translations).length > 1;
  }

  textSource(): Json {
    // The cast holds because hasTranslations has already found an object there.
    return this.hasTranslations ? (this.jsonEntryObject.translation_text as Json) : this.jsonEntryObject;
  }

  /** `record` has the device's time at which each feature was last seen. */
  isOnSurfacingCooldown(record: ReadonlyMap<string, number>): boolean {
    // A feature that is not in the record counts as seen infinitely long ago, so it is not held
    // back. Minutes become milliseconds to match the record.
    return TimeUtils.isRecent(record.get(this.featureId) ?? -Infinity, this.cooldownMinutes * kMinuteInMillis);
  }

  /** Languages without a translation have the text that stands beside the translations. */
  private textOf(key: string): string {
    // Up to three places in turn: the player's language among the translations, the common text
    // among them, then the entry's own field. Without translations the first two look into the
    // entry itself.
    return CommsChannelEntryModel.getConfigLocalization(this.textSource(), key) || textFrom(this.jsonEntryObject[key]);
  }

  private versionOf(key: string): string {
    const { [key]: version } = this.jsonEntryObject;
    // A number loses its last nought before it gets here: 5.10 arrives as 5.1 and becomes "5.1".
    // Anything else gives an empty text.
    return typeof version === 'string' || typeof version === 'number' ? String(version) : '';
  }

  private pictureOf(key: string): { readonly uri: string } {
    const { base_image_url: folder, [key]: name } = this.jsonEntryObject;
    const uri = folder && name ? `${textFrom(folder)}${textFrom(name)}@3x.png` : '';
    // Only an address that passes the check is scaled for the device; otherwise the fallback
    // picture stands in, so callers always get a uri.
    return { uri: isSecureAddress(uri) ? optimizeRemoteImageUriScale(uri) : FastImageSourceFallback };
  }
}
