/** Where the inventory lists an item. The values stand in what devices keep: never change one. */
export const CustomizationSection = {
  Owned: 'owned',
  Earnable: 'earnable',
  InProgress: 'in_progress',
  Locked: 'locked',
  TutorialTooltip: 'tutorial_tooltip',
  CustomTilesDisabledTooltip: 'custom_tiles_disabled_tooltip',
} as const;
export type CustomizationSection = (typeof CustomizationSection)[keyof typeof CustomizationSection];
