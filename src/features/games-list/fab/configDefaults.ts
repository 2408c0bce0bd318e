import type { ConfigValues } from '@/core/config/ConfigDefaults';

const cards: readonly string[] = [
  'discover',
  'tvt',
  'playFriends',
  'practiceMode',
  'openPracticePartners',
  'soloChallenge',
];

export const configDefaults = {
  /** Games begin at a list of large cards, as soon as a feature has one. */
  CreateGameListEnabled: false,
  CreateGameListOrdering: cards,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
