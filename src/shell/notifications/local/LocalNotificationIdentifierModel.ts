import { action, observableRef } from 'mobx';
import { map, Model, raw, serialisable } from '@/core/model';
import type { LocalNotificationFeature } from './LocalNotificationFeature';
import type { LocalNotificationIdentifier } from './LocalNotificationIdentifier';

type Identifiers = ReadonlyMap<number, LocalNotificationIdentifier>;

/** As the device knows a notification. Native parts and analytics write the number as a text. */
export type NotificationId = number | string;

/** Devices take positive whole numbers below this one. */
const kIdLimit = 2 ** 31;

/** The numbers under which the device knows the notifications of this player. */
export class LocalNotificationIdentifierModel extends Model {
  @serialisable(map(raw(), Number)) @observableRef accessor identifiers: Identifiers = new Map();

  @action setIdentifier(identifier: LocalNotificationIdentifier): number {
    let id = numberFor(identifier);
    while (this.identifiers.has(id)) id = (id % (kIdLimit - 1)) + 1;
    this.identifiers = new Map(this.identifiers).set(id, identifier);
    return id;
  }

  getExistingUniqueNotificationId(identifier: LocalNotificationIdentifier): number | undefined {
    return Array.from(this.identifiers).find(([, each]) => isSame(each, identifier))?.[0];
  }

  getIdentifier(id: NotificationId): LocalNotificationIdentifier | undefined {
    return this.identifiers.get(Number(id));
  }

  getNotificationsIdentifiersOfType(feature: LocalNotificationFeature, type?: string): Identifiers {
    const isAsked = (each: LocalNotificationIdentifier) =>
      each.feature === feature && (type === undefined || each.type === type);
    return this.filter(([, each]) => isAsked(each));
  }

  @action deleteIdentifier(id: NotificationId): void {
    this.identifiers = this.filter(([each]) => each !== Number(id));
  }

  @action clear(): void {
    this.identifiers = new Map();
  }

  private filter(isKept: (entry: [number, LocalNotificationIdentifier]) => boolean): Identifiers {
    return new Map(Array.from(this.identifiers).filter(isKept));
  }
}

const isSame = (a: LocalNotificationIdentifier, b: LocalNotificationIdentifier): boolean =>
  a.feature === b.feature && a.type === b.type && a.contentIdentifier === b.contentIdentifier;

/**
 * Each time the same: an app that crashes may lose its table after the device has taken the notification. The next one
 * then takes its place, and does not come beside it.
 */
function numberFor({ contentIdentifier, feature, type }: LocalNotificationIdentifier): number {
  let number = 0;
  for (const char of `${feature}/${type}/${contentIdentifier}`)
    number = (31 * number + char.codePointAt(0)!) % (kIdLimit - 1);
  return number + 1;
}
