import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { numberMap } from '@/core/config/configMaps';
import { clamped } from '@/core/config/ConfigRule';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';

/** The signs that clubs may have. */
const kIcons =
  'book ink owls cats tea boats paws light garden peaks cactus rocket ' +
  'anchor bees bikes cake chess fish guitar leaf music planet sun umbrella';

export const configDefaults = {
  /** By a club's level. Clubs have none yet. */
  ClubsMaxMembersPerLevel: numberMap({}, { keepsMissing: true }),
  GuildsIconBaseUrl: 'https://pictures.lorimo.example/clubs/',
  GuildsIconList: kIcons.split(' ') as readonly string[],
  /** How long invitations hold. */
  GuildsInviteExpiryTimeInSec: (7 * kDayInMillis) / kSecondInMillis,
  GuildsInvitesEnabled: true,
  /** How many clubs a player can join on one day, and how many they can ask. */
  GuildsJoinGuildLimit: 3,
  GuildsJoinRequestLimit: 5,
  /** In milliseconds. How long a club that has removed or refused a player cannot be asked again. */
  GuildsJoinRequestEjectedCooldown: 7 * kDayInMillis,
  GuildsJoinRequestRejectedCooldown: 7 * kDayInMillis,
  GuildsMaxMemberCount: clamped(50, 1),
  /** Players that a member can invite at a time. */
  GuildsMaxInvites: clamped(20, 1),
  /** In milliseconds: how long a member's request for a game is open, and how often it is looked whether it still is. */
  GuildsRequestGameCooldown: kHourInMillis,
  GuildsRequestGameUpdateInterval: kMinuteInMillis,
  /** The rules by which the server recommends clubs. */
  GuildsRecommendationModel: 'default',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
