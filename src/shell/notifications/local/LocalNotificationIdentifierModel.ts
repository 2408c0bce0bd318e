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

  /** Drawn at random: a tap that comes late leads nowhere, and never to what has taken the number since. */
  @action setIdentifier(identifier: LocalNotificationIdentifier): number {
    let id: number;
    do id = Math.floor(Math.random() * kIdLimit);
    while (id === 0 || this.identifiers.has(id));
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
