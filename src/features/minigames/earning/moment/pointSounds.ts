import { Sound } from '@/core/sound/Sound';

/** As a shell pops up, and as it takes off: each a little higher than the last. */
export const appearing = [
  Sound.MinigameEventsPointAppears1,
  Sound.MinigameEventsPointAppears2,
  Sound.MinigameEventsPointAppears3,
  Sound.MinigameEventsPointAppears4,
] as const;
export const takingOff = [
  Sound.MinigameEventsPointFlies1,
  Sound.MinigameEventsPointFlies2,
  Sound.MinigameEventsPointFlies3,
  Sound.MinigameEventsPointFlies4,
] as const;
