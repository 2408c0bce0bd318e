/** The kinds of minigames, as the servers name them. */
export const MinigameEventType = { MemoryMatch: 'MemoryMatch', WordHunt: 'WordHunt' } as const;
export type MinigameEventType = (typeof MinigameEventType)[keyof typeof MinigameEventType];

/** Whether an event's ground is dark or light. */
export const MinigameEventTheme = { Dark: 'dark', Light: 'light' } as const;
export type MinigameEventTheme = (typeof MinigameEventTheme)[keyof typeof MinigameEventTheme];

/** The key of the game's modifier in which the server tells of a minigame. */
export const kMinigameEventsUgdKey = 'minigame_data';

// What is configured for single stages

export const kMinigameStageRewardVariant = 'stage_reward_variant';
export const kMinigameConfigBombRecoveryEnabled = 'bomb_recovery_enabled';
export const kMinigameConfigBombRecoveryCostKey = 'bomb_recovery_cost';
export const kMinigameConfigBombRecoveryFuseLengthKey = 'bomb_recovery_fuse_length';

// What navigation hands to the screens of an event

export const kNavigationPropsKeyMinigameEvent = 'minigameEvent';
export const kNavigationPropsKeySourceOfEntry = 'sourceOfEntry';

// Pictures by their names on the servers

/** The pictures of one event. */
export const MinigameEventImageName = {
  background_footer: 'event_background_footer',
  background_header: 'event_background_header',
  dialog_banner: 'dialog_banner',
  end_of_event_middle_content: 'end_of_event_middle_content',
  fc_event_background: 'fc_event_background',
  fc_event_ribbon: 'fc_event_ribbon',
  minigame_back_tile: 'minigame_back_tile',
  minigame_empty_tile: 'minigame_empty_tile',
  minigame_ftue_3: 'minigame_ftue_3',
  start_of_event_middle_content: 'start_of_event_middle_content',
} as const;
export type MinigameEventImageName = (typeof MinigameEventImageName)[keyof typeof MinigameEventImageName];

/** The pictures of one kind of minigame. Those that end in ".json" are animations. */
export const EventTypeImageName = {
  dialog_logo: 'dialog_logo',
  gameboard_logo: 'gameboard_logo',
  logo: 'logo',
  /** The number of the slide follows. */
  minigame_ftue_: 'minigame_ftue_',
  minigame_tile_letter_found: 'minigame_tile_letter_found',
  square_logo: 'square_logo',
  tile_burst_blue: 'burst_stars_blue_yellow.json',
  tile_burst_default: 'burst_stars_purple_yellow.json',
  tile_burst_green: 'burst_stars_green_yellow.json',
  tile_burst_red: 'burst_stars_red_yellow.json',
  tile_letter: 'minigame_letter_tile',
  tile_penalty: 'minigame_penalty_tile',
} as const;
export type EventTypeImageName = (typeof EventTypeImageName)[keyof typeof EventTypeImageName];

/** The same for all events. */
export const MinigameEventStaticImageName = {
  flips: 'flips',
  heart_empty_large: 'heart_empty_large',
  heart_full_large: 'heart_full_large',
  heart_meter_empty: 'heart_meter_empty',
  heart_meter_full: 'heart_meter_full',
  heart_meter_x: 'heart_meter_x',
} as const;
export type MinigameEventStaticImageName = keyof typeof MinigameEventStaticImageName;
