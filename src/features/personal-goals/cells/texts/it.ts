/**
 * Italian texts of the goals' rows; 'Nuovi' stands alone in its text but agrees with 'obiettivi'
 * in the others, so these have to be changed together, with their placeholders kept.
 */
export default {
  pgl_cell_rewards: 'Chiavi',
  pgl_goal_progress: '%1$s di %2$s',
  pgl_goal_reward_error: 'Il premio non è ancora arrivato. Riprova tra un momento: non andrà perso.',
  season_pass_premium_goal_locked_cta: 'Scopri',
  season_pass_premium_goal_locked_description: 'Nuovi ogni giorno',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Entra in un club per sbloccarlo',
  guild_goal_tag: 'Club',
  pgl_two_premium_goals: 'Due obiettivi VIP',
  pgl_premium_goals: '%s obiettivo VIP',
  pgl_premium_goals_plural: '%s obiettivi VIP',
  guild_goal_locked: 'Un obiettivo del club',
};
