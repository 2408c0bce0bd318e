/*
 * Plans the simulator's word wheel challenge: puzzles, opening times, reward, texts. Counts and
 * phase length come from the experiment defaults in the app's own code. The first puzzles lie in
 * the goal as starting game data, which puzzles.ts reads until a player's standing holds its own;
 * bonus puzzles are later made with the same function as these.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { experimentDefaults } from '@/features/events/word-wheel/experimentDefaults';
import { CasualGameStatus, type GameData, type Puzzle } from '@/features/events/word-wheel/models/gameData';
import { boxPackageId } from '../catalogue';
import type { Challenge } from '../challenges/plannedChallenges';
import { currentWorld } from '../worlds';
import { completionTexts, wheelTexts } from './wheelTexts';

export const wheelRules = experimentDefaults[WarmLaunchOptimizations.CasualGameEvent];
const { phase_duration_hours, puzzles_per_phase: kPhaseSize } = wheelRules.ivra_puzzle_config;
export const kPhaseTime = phase_duration_hours * kHourInMillis;
/**
 * The price list holds one price for each phase, so its length sets how many phases there are: 3
 * prices of 3 puzzles each make 9. From this place on, puzzles count as bonus.
 */
export const kPuzzles = wheelRules.advance_puzzle_pricing.length * kPhaseSize;

export const kWordWheel = 7500;

/**
 * Numbers begin at 1, so number 4 gets the id 750004. Reports of the page and sold letters are
 * matched by this id, which therefore must not change or repeat within a wheel.
 */
export const newPuzzle = (number: number, opens: number, paidToUnlock = false): Puzzle => ({
  id: kWordWheel * 100 + number,
  number,
  status: CasualGameStatus.New,
  lockUntil: new Date(opens).toISOString(),
  paidToUnlock,
});

/**
 * Puzzles of a phase open together: with 3 in each, index 4 gives floor(4 / 3) = 1, one phase time
 * after the start.
 */
const firstPuzzles = (startsAt: number): GameData => ({
  puzzles: Array.from({ length: kPuzzles }, (_, index) =>
    newPuzzle(index + 1, startsAt + Math.floor(index / kPhaseSize) * kPhaseTime),
  ),
});

/** Three phases of three puzzles, and a golden box. */
export function wordWheel(time: number): Challenge {
  // Lies an hour back, so that the first phase is open at once.
  const startsAt = time - kHourInMillis;
  return {
    id: kWordWheel,
    name: 'word_wheel',
    type: ChallengeType.CasualGameEvent,
    status: 'Published',
    startsAt,
    endsAt: time + 2 * kDayInMillis + kHourInMillis,
    changedAt: startsAt,
    goals: [
      {
        type: ChallengeGoalType.CasualGames,
        value: kPuzzles,
        more: { game_data: firstPuzzles(startsAt), goal_config_data: JSON.stringify(completionTexts) },
      },
    ],
    reward: boxPackageId('mystery_box_gold_06'),
    // Read anew at each access, because the host follows the last request. A plain property would
    // keep the host known when the wheel was planned.
    get config() {
      const server = `http://${currentWorld().host}`;
      return {
        type: 'word_wheel',
        web_url: `${server}/simulator/pages/wheel.html`,
        assets: {
          base_url: `${server}/api/wheel/pictures/`,
          logo: 'logo_word_wheel',
          tile_stand: 'tile_stand_word_wheel',
          cell_image: 'image_word_wheel',
        },
        styles: { background_gradient: ['#1F8E80', '#0F4F57'] },
      };
    },
    texts: wheelTexts,
  };
}
