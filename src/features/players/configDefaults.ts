import type { ConfigValues } from '@/core/config/ConfigDefaults';

const bots = (...ids: readonly number[]): readonly number[] => ids;

/** The configuration that players are looked up and told from bots by. Intervals are those of equal requests. */
export const configDefaults = {
  BotIds: bots(18),
  CelebribotIds: bots(19, 20),
  OpenPracticePartnerBotIds: bots(16, 17, 22, 23),
  PracticeModeBotUserId: 12,
  PracticePartnerBotIds: bots(13, 14, 15, 21),
  ProfileFreshnessIntervalInSec: 600,
  SoloSeriesBotUserId: 11,
  UserDataFreshnessIntervalInSec: 60,
  UserMatchingFBIdsFreshnessIntervalInSec: 3600,
  UserMatchingHubixIdsFreshnessIntervalInSec: 600,
  UserMatchingPlidsFreshnessIntervalInSec: 600,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
