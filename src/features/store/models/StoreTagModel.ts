import { LocUtils } from '@/core/text/LocUtils';
import { sanitizeColor } from '@/core/utils/colours';
import { NeutralColors } from '@/ui/theme/tokens';
import { StoreTagsColors } from '../featureColours';

const kTag = 'StoreTagModel';

type Names = Readonly<Record<string, string>>;

/** What the server marks a package with: a stamp, a ribbon or both. */
export interface StoreTag {
  readonly badge_text?: Names;
  readonly badge_text_color?: string;
  readonly badge_background_color?: string;
  readonly banner_text?: Names;
  readonly banner_text_color?: string;
  readonly banner_background_color?: string;
}

/** The tags of a package, as cells draw them: empty texts draw nothing. */
export class StoreTagModel {
  constructor(private readonly tag?: StoreTag) {}

  get localizedBadgeText(): string {
    return LocUtils.textIn(this.tag?.badge_text);
  }

  get badgeTextColor(): string {
    return sanitizeColor(this.tag?.badge_text_color, NeutralColors.white, kTag);
  }

  get badgeBackgroundColor(): string {
    return sanitizeColor(this.tag?.badge_background_color, StoreTagsColors.badge, kTag);
  }

  get localizedBannerText(): string {
    return LocUtils.textIn(this.tag?.banner_text);
  }

  get bannerTextColor(): string {
    return sanitizeColor(this.tag?.banner_text_color, NeutralColors.white, kTag);
  }

  get bannerBackgroundColor(): string {
    return sanitizeColor(this.tag?.banner_background_color, StoreTagsColors.banner, kTag);
  }
}
