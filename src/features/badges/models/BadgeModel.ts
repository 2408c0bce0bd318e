import { action } from 'mobx';
import { identifier, lazyObservable, Model, raw, serialisable, takeFields } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { isObject } from '@/core/utils/isObject';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';
import type { BadgeType } from './BadgeType';

/** A badge as servers tell of it. */
export interface BadgeRecord {
  readonly badge_id: number;
  readonly image_name?: string;
  readonly title?: string;
  readonly type?: BadgeType;
  /** JSON: by language, what a dialog says of the badge. */
  readonly client_configs?: string;
}

/** Where the pictures of all badges lie. */
export interface BadgeFlavor {
  readonly badgeBaseImageUrl: string;
}

interface DialogTexts {
  readonly badge_dialog_primary_text?: string;
  readonly badge_dialog_secondary_text?: string;
}

/** No path, no query: the name cannot lead away from the folder. */
const plainName = /^[\w-]+$/;

/** A badge that can be won. One record serves all who have it. */
export class BadgeModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor badge_id = 0;
  @serialisable() @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor type: BadgeType | undefined;
  @serialisable() @lazyObservable accessor image_name = '';
  /** By language. */
  @serialisable(raw()) @lazyObservable accessor texts: Readonly<Record<string, unknown>> = {};
  flavor: BadgeFlavor | undefined;

  @action update({ client_configs, title, ...record }: BadgeRecord): void {
    const texts = client_configs === undefined ? undefined : parsed(client_configs);
    takeFields(this, { ...record, name: title, texts }, ['badge_id', 'image_name', 'name', 'texts', 'type']);
  }

  /** Empty where there is none. Observable. */
  get imageUrl(): string {
    const folder = this.flavor?.badgeBaseImageUrl;
    if (!folder || !plainName.test(this.image_name)) return '';
    return `${folder}${this.image_name}@${getDeviceScaleFactor()}x.png`;
  }

  /** What the badge says of itself in the player's language, if anything. */
  get dialogTexts(): DialogTexts {
    const { badge_dialog: texts } = Object(this.texts[LocUtils.getCurrentLocaleCode()]) as { badge_dialog?: unknown };
    return isObject(texts) ? texts : {};
  }

  /** Also of a badge that no store knows, such as one for sale. */
  static getBadgeName = (badge: Pick<BadgeRecord, 'title'> | BadgeModel): string =>
    (badge instanceof BadgeModel ? badge.name : badge.title) ?? '';
}

function parsed(json: string): object {
  try {
    return Object(JSON.parse(json)) as object;
  } catch {
    return {};
  }
}
