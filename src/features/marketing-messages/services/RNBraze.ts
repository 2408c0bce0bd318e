import { names } from '@/core/utils/names';

export type AttributeValue = string | number | boolean | Date;
export type EventProperties = Readonly<Record<string, unknown>>;

/** The client of the marketing-messages service, in the native part. */
export interface RNBraze {
  /** Tells the service which player the device belongs to from now on. */
  changeUser(id: string): void;
  /** Whether the service has taken it. */
  setCustomUserAttribute(key: string, value: Exclude<AttributeValue, Date>): Promise<boolean>;
  /** Dates reach the native part as seconds since 1970. */
  setDateCustomUserAttribute(key: string, seconds: number): Promise<boolean>;
  logCustomEvent(name: string, properties: EventProperties): void;
  logPurchase(productId: string, price: number, currency: string): void;
}

/** What the service keeps of a player. Features set their own. */
export const CustomUserAttributes = names(
  'clubCreator',
  'featureFlags',
  'firstName',
  'inClub',
  'installDate',
  'locale',
);

export const CustomEventTypes = {
  FirstClubViewIn2Weeks: 'first_club_view_in_2_weeks',
  FirstLifetimeMove: 'first_lifetime_move',
  FirstMoveOfTheDay: 'first_move_of_the_day',
  JoinedClub: 'joined_club',
  QPEMove: 'qpe_move',
  TestCustomEvent: 'test_custom_event',
} as const;
