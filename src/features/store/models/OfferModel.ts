import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';

interface OfferConfig {
  readonly config_store?: {
    readonly title?: string;
    readonly icon_image?: string;
    readonly store_background?: string;
    readonly ministore_background?: string;
    readonly store_text_color?: string;
  };
  readonly config_feature_carousel?: {
    readonly header?: string;
    readonly title?: string;
    readonly subtitle?: string;
    readonly background_image?: string;
  };
}

/** As the experiment sends it. */
export interface OfferRecord {
  readonly package_identifier: string;
  /** A bought version is not offered again. */
  readonly version: number;
  readonly start_date?: string;
  readonly end_date?: string;
  /** By language. */
  readonly config?: Readonly<Record<string, OfferConfig>>;
}

const timeOf = (date: string | undefined): number | null => {
  const time = Date.parse(date ?? '');
  return Number.isNaN(time) ? null : time;
};

/** A package that is dressed up, perhaps for a time. */
export class OfferModel {
  constructor(readonly offerData: OfferRecord) {}

  get version(): number {
    return this.offerData.version;
  }

  get startTime(): number | null {
    return timeOf(this.offerData.start_date);
  }

  get endTime(): number | null {
    return timeOf(this.offerData.end_date);
  }

  get isActive(): boolean {
    const { startTime, endTime } = this;
    if (startTime === null && endTime === null) return true;
    const hasBegun = startTime === null || TimeUtils.timeUntil(startTime) === 0;
    return hasBegun && (endTime === null || TimeUtils.timeUntil(endTime) > 0);
  }

  get timeRemainingMillis(): number {
    return TimeUtils.timeUntil(this.endTime ?? 0);
  }

  get localizedConfigData(): OfferConfig | null {
    const { config } = this.offerData;
    return config?.[LocUtils.getCurrentLocaleCode()] ?? config?.[LocaleCode.EN] ?? null;
  }

  get localizedStoreConfigData() {
    return this.localizedConfigData?.config_store ?? null;
  }

  get localizedFeatureCarouselConfigData() {
    return this.localizedConfigData?.config_feature_carousel ?? null;
  }

  get localizedStoreIconImageName(): string | null {
    return this.localizedStoreConfigData?.icon_image ?? null;
  }

  get localizedStoreBackgroundImageName(): string | null {
    return this.localizedStoreConfigData?.store_background ?? null;
  }

  get localizedMiniStoreBackgroundImageName(): string | null {
    return this.localizedStoreConfigData?.ministore_background ?? null;
  }

  get localizedStoreTextColor(): string | null {
    return this.localizedStoreConfigData?.store_text_color ?? null;
  }

  get localizedFeatureCarouselBackgroundImageName(): string | null {
    return this.localizedFeatureCarouselConfigData?.background_image ?? null;
  }

  get isValidForFeatureCarousel(): boolean {
    const { header, title, subtitle } = this.localizedFeatureCarouselConfigData ?? {};
    return Boolean(header && title && subtitle);
  }
}
