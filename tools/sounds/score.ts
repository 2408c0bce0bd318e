import type { SoundName } from '../../src/core/sound/Sound.ts';
import { bell, clack, hum, marimba, slide } from './instruments.ts';
import { play, rush, sound, type Part } from './notes.ts';

/**
 * What every sound is made of. All of them stand in D major without its half steps (D E F# A B), so that any two may be
 * heard at once. Wood is what the player does, metal what the player gets, a hum what is great; what fails goes down.
 */
export const score: Record<SoundName, readonly Part[]> = {
  CelebratoryMoment: [
    play(marimba, 'D4 F#4 A4 D5', 70, { swell: 1.3 }),
    play(hum, 'D4 A4 F#5', 0, { at: 210, loudness: 0.2 }),
    play(bell, 'D5 F#5 A5', 0, { at: 290, loudness: 0.34 }),
    play(bell, 'D6 A6', 110, { at: 430, loudness: 0.2 }),
  ],
  ClaimGoalDooberFlyCollect: [play(clack, 'A4', 0, { loudness: 0.25 }), play(bell, 'A5 D6', 60, { loudness: 0.36 })],

  GuildsDailyPuzzleMeld: [play(clack, 'D4 A4', 55, { loudness: 0.45 }), play(marimba, 'A4 D5', 55, { at: 40 })],
  GuildsDailyPuzzleScoreBonus1: [play(marimba, 'D5 F#5', 75), play(bell, 'A5', 0, { at: 150, loudness: 0.25 })],
  GuildsDailyPuzzleScoreBonus2: [play(marimba, 'E5 A5', 75), play(bell, 'B5', 0, { at: 150, loudness: 0.28 })],
  GuildsDailyPuzzleScoreBonus3: [play(marimba, 'F#5 A5 D6', 75), play(bell, 'D6 F#6', 0, { at: 225, loudness: 0.24 })],
  GuildsDailyPuzzleStar1: [play(bell, 'A5', 0, { loudness: 0.45 }), play(clack, 'D5', 0, { loudness: 0.2 })],
  GuildsDailyPuzzleStar2: [play(bell, 'B5', 0, { loudness: 0.45 }), play(clack, 'E5', 0, { loudness: 0.2 })],
  GuildsDailyPuzzleStar3: [
    play(bell, 'D6 A6', 70, { loudness: 0.42 }),
    play(clack, 'F#5', 0, { loudness: 0.2 }),
    play(hum, 'D5', 0, { loudness: 0.14 }),
  ],
  GuildsDailyPuzzleStreakUpdate: [
    rush(400, 1800, 260, { loudness: 0.3 }),
    play(marimba, 'A4 D5 E5', 65, { at: 120 }),
    play(bell, 'A5', 0, { at: 300, loudness: 0.26 }),
  ],
  GuildsDailyPuzzleWinBanner: [
    rush(300, 1500, 300, { loudness: 0.35 }),
    play(marimba, 'D4 A4 D5', 0, { at: 220, loudness: 0.36 }),
  ],
  GuildsDailyPuzzleWinBonus: [play(marimba, 'A4 B4 D5 F#5', 60), play(bell, 'A5 D6', 0, { at: 240, loudness: 0.28 })],
  GuildsDailyPuzzleWinResult: [
    play(marimba, 'D5 A4 B4 F#5', 110),
    play(hum, 'D4 F#4 A4', 0, { at: 330, loudness: 0.2 }),
    play(bell, 'D5 F#5 A5', 0, { at: 440, loudness: 0.3 }),
  ],
  GuildsDailyPuzzleWinScoreCount: [play(clack, 'A5', 0, { loudness: 0.35 }), play(marimba, 'D6', 0, { loudness: 0.2 })],

  GuildsEOWPromoted: [
    play(marimba, 'D4 A4 D5 F#5 A5', 80, { swell: 1.2 }),
    play(hum, 'D4 A4 D5', 0, { at: 300, loudness: 0.22 }),
    play(bell, 'F#5 A5 D6', 0, { at: 400, loudness: 0.3 }),
  ],
  GuildsTrophyEarn: [play(marimba, 'A4 D5', 70), play(bell, 'F#5 A5', 0, { at: 140, loudness: 0.3 })],
  GuildsTrophyEarnBoosted: [
    rush(500, 2600, 240, { loudness: 0.28 }),
    play(marimba, 'A4 D5 F#5', 65, { at: 80 }),
    play(bell, 'A5 D6 F#6', 55, { at: 260, loudness: 0.28 }),
  ],
  GuildsTrophyToasterIn: [
    rush(300, 1100, 170, { loudness: 0.28 }),
    play(marimba, 'D5', 0, { at: 110, loudness: 0.35 }),
  ],
  GuildsTrophyToasterOut: [rush(1100, 300, 170, { loudness: 0.28 }), play(marimba, 'A4', 0, { loudness: 0.22 })],

  WinGame: [
    play(marimba, 'D5 F#5 A5 F#5 A5 D6', 85, { swell: 1.3 }),
    play(hum, 'D4 F#4 A4 D5', 0, { at: 340, loudness: 0.18 }),
    play(bell, 'D5 A5 D6', 0, { at: 430, loudness: 0.32 }),
    play(bell, 'F#6 A6', 120, { at: 620, loudness: 0.16 }),
  ],
  LoseGame: [
    play(marimba, 'A4 F#4 E4 D4', 150, { loudness: 0.45, swell: 0.8 }),
    play(hum, 'D4 A4', 0, { at: 420, loudness: 0.14 }),
  ],

  MemoryMatchCountUp: [play(marimba, 'A5', 0, { loudness: 0.35 }), play(clack, 'D5', 0, { loudness: 0.2 })],
  MemoryMatchFail: [sound(slide(330, 165, 0.28), { loudness: 0.42 }), play(clack, 'D4', 0, { loudness: 0.25 })],
  MemoryMatchNonMatching: [play(marimba, 'E4 D4', 90, { loudness: 0.45 }), play(clack, 'D4', 0, { loudness: 0.2 })],
  MemoryMatchSingleResource: [play(bell, 'D6', 0, { loudness: 0.38 })],
  MemoryMatchTileMatchable: [play(clack, 'A4', 0, { loudness: 0.3 }), play(marimba, 'F#5', 0, { loudness: 0.35 })],
  MemoryMatchTilesFall: [
    sound(slide(520, 180, 0.34), { loudness: 0.24 }),
    play(clack, 'A4 F#4 E4 D4 D4', 62, { at: 90, loudness: 0.42, swell: 0.7 }),
  ],
  MemoryMatchTwoMatching: [play(marimba, 'D5 A5', 70), play(bell, 'D6', 0, { at: 140, loudness: 0.3 })],

  MinigameEventsFlipEmpty: [rush(600, 1200, 90, { loudness: 0.2 }), play(clack, 'D4', 0, { at: 60, loudness: 0.4 })],
  MinigameEventsFlipHeart: [
    play(clack, 'D4', 0, { at: 60, loudness: 0.35 }),
    play(marimba, 'A4 A4', 130, { at: 70, loudness: 0.4, swell: 0.7 }),
    play(bell, 'F#5', 0, { at: 200, loudness: 0.2 }),
  ],
  MinigameEventsFlipLetter: [
    rush(600, 1600, 90, { loudness: 0.2 }),
    play(clack, 'A4', 0, { at: 60, loudness: 0.38 }),
    play(marimba, 'D5', 0, { at: 65, loudness: 0.34 }),
  ],
  MinigameEventsFoundWord: [
    play(clack, 'D5 D5 D5', 55, { loudness: 0.25 }),
    play(marimba, 'D5 E5 A5', 55),
    play(bell, 'D6', 0, { at: 165, loudness: 0.32 }),
  ],
  MinigameEventsHeartGain1: [
    play(marimba, 'D5', 0, { loudness: 0.36 }),
    play(bell, 'A5', 0, { at: 60, loudness: 0.22 }),
  ],
  MinigameEventsHeartGain2: [
    play(marimba, 'E5', 0, { loudness: 0.38 }),
    play(bell, 'B5', 0, { at: 60, loudness: 0.24 }),
  ],
  MinigameEventsHeartGain3: [
    play(marimba, 'F#5', 0, { loudness: 0.4 }),
    play(bell, 'D6', 0, { at: 60, loudness: 0.28 }),
  ],
  MinigameEventsPawnCounts: [play(marimba, 'E5', 0, { loudness: 0.34 }), play(clack, 'E5', 0, { loudness: 0.22 })],
  MinigameEventsPawnIconScales: [
    rush(350, 900, 130, { loudness: 0.24 }),
    play(marimba, 'B4', 0, { at: 70, loudness: 0.4 }),
  ],
  MinigameEventsPlayOn: [play(marimba, 'A4 A4 D5', 80), play(bell, 'A5', 0, { at: 160, loudness: 0.22 })],
  MinigameEventsPointAppears1: [play(marimba, 'D5', 0, { loudness: 0.3 }), play(clack, 'D5', 0, { loudness: 0.16 })],
  MinigameEventsPointAppears2: [play(marimba, 'E5', 0, { loudness: 0.3 }), play(clack, 'D5', 0, { loudness: 0.16 })],
  MinigameEventsPointAppears3: [play(marimba, 'F#5', 0, { loudness: 0.3 }), play(clack, 'D5', 0, { loudness: 0.16 })],
  MinigameEventsPointAppears4: [play(marimba, 'A5', 0, { loudness: 0.3 }), play(clack, 'D5', 0, { loudness: 0.16 })],
  MinigameEventsPointFlies1: [
    rush(500, 1500, 140, { loudness: 0.16 }),
    play(bell, 'A5', 0, { at: 60, loudness: 0.14 }),
  ],
  MinigameEventsPointFlies2: [
    rush(500, 1500, 140, { loudness: 0.16 }),
    play(bell, 'B5', 0, { at: 60, loudness: 0.14 }),
  ],
  MinigameEventsPointFlies3: [
    rush(500, 1500, 140, { loudness: 0.16 }),
    play(bell, 'D6', 0, { at: 60, loudness: 0.14 }),
  ],
  MinigameEventsPointFlies4: [
    rush(500, 1500, 140, { loudness: 0.16 }),
    play(bell, 'E6', 0, { at: 60, loudness: 0.14 }),
  ],
  MinigameEventsWinMoment: [
    play(marimba, 'A4 D5 F#5 A5', 75),
    play(hum, 'D4 A4', 0, { at: 200, loudness: 0.2 }),
    play(bell, 'D6 F#6', 90, { at: 300, loudness: 0.28 }),
  ],

  MysteryBoxAmbient: [
    play(hum, 'D4 A4 D4 B4', 1000, { loudness: 0.2 }),
    play(hum, 'A4 D5 F#4 D5', 1000, { at: 500, loudness: 0.14 }),
    play(bell, 'A5 F#5 D6 B5', 1000, { at: 250, loudness: 0.1 }),
    play(bell, 'D6 A6', 2000, { at: 1750, loudness: 0.05 }),
  ],
  TierUpBurst: [
    sound(slide(90, 55, 0.3), { loudness: 0.5 }),
    rush(2200, 500, 420, { loudness: 0.32 }),
    play(bell, 'D5 A5 D6 F#6', 35, { at: 30, loudness: 0.26 }),
  ],
  TierUpEndWhoosh: [rush(350, 2400, 480, { loudness: 0.42 }), play(bell, 'A6', 0, { at: 380, loudness: 0.1 })],
  UnlockHorizontalDivider: [rush(500, 1300, 240, { loudness: 0.3 }), play(clack, 'E4', 0, { at: 200, loudness: 0.35 })],
  UnlockLockClick: [play(clack, 'A4 E5', 70, { loudness: 0.5 }), play(bell, 'E6', 0, { at: 75, loudness: 0.12 })],
  UnlockVerticalProgressBar: [
    rush(300, 1700, 420, { loudness: 0.26 }),
    play(marimba, 'D4 E4 F#4 A4 B4 D5', 62, { loudness: 0.3, swell: 1.3 }),
  ],
};

/** Those that begin anew without a gap, with their length in seconds. */
export const loops: Partial<Record<SoundName, number>> = { MysteryBoxAmbient: 4 };
