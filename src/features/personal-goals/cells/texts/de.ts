/**
 * German texts of the goals' rows, under the same keys as the other languages; `%1$s` is the
 * progress and `%2$s` the target, and only the text for two goals carries no number.
 */
export default {
  pgl_cell_rewards: 'Schlüssel',
  pgl_goal_progress: '%1$s von %2$s',
  pgl_goal_reward_error: 'Deine Belohnung ist noch nicht da. Versuch es gleich noch einmal: Sie geht nicht verloren.',
  season_pass_premium_goal_locked_cta: 'Ansehen',
  season_pass_premium_goal_locked_description: 'Jeden Tag neue',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Tritt einem Club bei, um es freizuschalten',
  guild_goal_tag: 'Club',
  pgl_two_premium_goals: 'Zwei VIP-Ziele',
  pgl_premium_goals: '%s VIP-Ziel',
  pgl_premium_goals_plural: '%s VIP-Ziele',
  guild_goal_locked: 'Ein Clubziel',
};
