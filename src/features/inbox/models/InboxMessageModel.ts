import { computed, observable, observableRef, runInAction } from 'mobx';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { InboxMessageRecord, TextDatum } from './InboxMessageRecord';

const asText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** In the player's language; empty where there is none. */
export function getTextFromLocData(datum: TextDatum | null | undefined): string {
  if (!datum || !('locStringKey' in datum)) return asText(LocUtils.chooseFromLocaleMap(datum));
  const { args, locStringKey } = datum;
  if (!Array.isArray(args)) return loc(locStringKey);
  const words = (args as readonly (string | TextDatum)[]).map(word =>
    isObject(word) ? getTextFromLocData(word) : word,
  );
  return sprintf(loc(locStringKey), ...words);
}

/** One message of the inbox. */
export class InboxMessageModel {
  @observableRef accessor record: InboxMessageRecord;
  /** The conversation's message that has brought it; nothing for what the app has written itself. */
  @observable accessor convMsgId: number | undefined;

  constructor(record: InboxMessageRecord, convMsgId?: number) {
    this.record = record;
    this.convMsgId = convMsgId;
  }

  /** Takes over a newer record as a whole: what that lacks is gone. */
  update(record?: InboxMessageRecord | null, convMsgId?: number): void {
    runInAction(() => {
      if (convMsgId !== undefined) this.convMsgId = convMsgId;
      if (record) this.record = record;
    });
  }

  get id(): string {
    return this.record.id;
  }

  get title(): string {
    return getTextFromLocData(this.record.title);
  }

  get message(): string {
    return getTextFromLocData(this.record.message);
  }

  get ctaText(): string {
    return getTextFromLocData(this.record.ctaText);
  }

  get expiryPrefix(): string {
    return getTextFromLocData(this.record.expiryPrefix);
  }

  get imageUrl(): string {
    const { imageUrl } = this.record;
    return asText(typeof imageUrl === 'string' ? imageUrl : LocUtils.chooseFromLocaleMap(imageUrl));
  }

  get localImageKey(): string {
    return asText(LocUtils.chooseFromLocaleMap(this.record.localImageKey));
  }

  get backgroundImageUrl(): string {
    return asText(LocUtils.chooseFromLocaleMap(this.record.backgroundImageUrl));
  }

  get startTimestamp(): number {
    return this.record.startTimestamp;
  }

  get endTimestamp(): number {
    return this.record.endTimestamp ?? Infinity;
  }

  /** The end that the player is told. */
  get shownEnd(): number {
    return this.record.displayedEndTimestamp ?? this.endTimestamp;
  }

  /** Its observers run again when the message begins and ends. */
  @computed get isBetweenStartAndEndTimestamps(): boolean {
    const end = Math.min(this.endTimestamp, this.shownEnd);
    const now = TimeUtils.serverTime;
    if (now > end) return false;
    const hasBegun = now >= this.startTimestamp;
    TimeUtils.serverNow(Math.min(kMinuteInMillis, (hasBegun ? end : this.startTimestamp) - now));
    return hasBegun;
  }
}
