import { kGuildsCoin, kGuildsTrophy, kPGLDooberProductId } from '@/core/catalogue/productIds';
import type { Milestone, MilestoneConfig } from './sharedGoal';

const milestone = (threshold: number, trophies: number, coins = 0): Milestone => ({
  threshold,
  rewards: {
    [kPGLDooberProductId]: { quantity: 10 },
    [kGuildsTrophy]: { quantity: trophies },
    ...(coins > 0 && { [kGuildsCoin]: { quantity: coins } }),
  },
});

/** By package, in percent. */
const roll = {
  lrm3_clubs_2_paint_3_coins: 25,
  lrm3_clubs_2_paint_4_coins: 20,
  lrm3_clubs_2_paint_5_coins: 22,
  lrm3_clubs_2_paint_6_coins: 15,
  lrm3_clubs_2_paint_7_coins: 10,
  lrm3_clubs_2_paint_8_coins: 5,
  lrm3_clubs_2_paint_9_coins: 1,
  lrm3_clubs_2_paint_10_coins: 1,
  lrm3_clubs_2_paint_1_heat_map: 1,
};

/** What a club's goal may look like, for players who have yet to see one. */
export const exampleConfig: MilestoneConfig = {
  milestones: [
    milestone(10, 35),
    milestone(20, 35),
    milestone(30, 65),
    milestone(40, 10, 35),
    ...[50, 60, 70, 80, 90, 100].map(threshold => milestone(threshold, 65)),
  ],
  final_reward: {
    lrm3_guild_mb_roll_reward: {
      quantity: 1,
      thumbnail: 'mystery_box_club_bronze_01',
      roll_definition: {
        roll_type: 'one',
        roll_data: Object.entries(roll).map(([package_identifier, probability]) => ({
          package_identifier,
          probability,
          quantity: 1,
        })),
        roll_preview: [
          // The servers' tables have this blank.
          { name: 'coin ', min: 0, max: 10 },
          { name: 'powerup', min: 0, max: 1 },
          { name: 'tiles', min: 2, max: 2 },
        ],
      },
    },
  },
};
