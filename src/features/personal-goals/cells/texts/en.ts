/**
 * English texts of the goals' rows; placeholders are filled in by the caller, so `%s` has to stay
 * in both the singular and the plural, while two goals are spelled out.
 */
export default {
  pgl_cell_rewards: 'Keys',
  pgl_goal_progress: '%1$s of %2$s',
  pgl_goal_reward_error: 'Your reward isn’t here yet. Try again in a moment: it won’t get lost.',
  season_pass_premium_goal_locked_cta: 'See it',
  season_pass_premium_goal_locked_description: 'New ones every day',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Join a club to unlock it',
  guild_goal_tag: 'Club',
  pgl_two_premium_goals: 'Two VIP goals',
  pgl_premium_goals: '%s VIP goal',
  pgl_premium_goals_plural: '%s VIP goals',
  guild_goal_locked: 'A club goal',
};
