/** The ways to invite players to the current edition. The experiment orders them by these words, and the analytics count them so. */
export const SKUMigrationPromptType = {
  IncentV1: 'incent_v1',
  NonIncentV1: 'non_incent_v1',
  NonIncentV2: 'non_incent_v2',
  /** The current edition is there already. */
  Reversion: 'reversion',
} as const;
export type SKUMigrationPromptType = (typeof SKUMigrationPromptType)[keyof typeof SKUMigrationPromptType];
