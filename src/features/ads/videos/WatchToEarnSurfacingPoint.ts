import { names } from '@/core/utils/names';

/** Where players are offered a film. */
export const WatchToEarnSurfacingPoint = names(
  'CasualGameEvent',
  'DailyBonus',
  'DailyChallenge',
  'FeatureCarousel',
  'GuildLeaderboard',
  'SoloChallenge',
  'SoloChallengeEnergy',
  'Universal',
  'WatchToEarnPowerups',
  'WordStrengthMeter',
);
export type WatchToEarnSurfacingPoint = keyof typeof WatchToEarnSurfacingPoint;

/** What analytics call them. */
export const kWatchToEarnSurfacingPointTaxonomy: Readonly<Record<WatchToEarnSurfacingPoint, string>> = {
  CasualGameEvent: 'casual_game_event',
  DailyBonus: 'daily_bonus',
  DailyChallenge: 'daily_challenge',
  FeatureCarousel: 'feature_carousel',
  GuildLeaderboard: 'guilds_leaderboard',
  SoloChallenge: 'solo_challenge',
  SoloChallengeEnergy: 'solo_challenge_energy',
  Universal: 'universal',
  WatchToEarnPowerups: 'watch_to_earn_powerups',
  WordStrengthMeter: 'word_strength_meter',
};

/** Each has a cap and a count of its own. */
export const kSupportedWatchToEarnSurfacingPoints: readonly WatchToEarnSurfacingPoint[] = [
  'CasualGameEvent',
  'DailyBonus',
  'DailyChallenge',
  'FeatureCarousel',
  'Universal',
  'SoloChallenge',
  'SoloChallengeEnergy',
  'WordStrengthMeter',
  'GuildLeaderboard',
  'WatchToEarnPowerups',
];
