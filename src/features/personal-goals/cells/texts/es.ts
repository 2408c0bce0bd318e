/**
 * Spanish texts of the goals' rows; 'Nuevos' and 'Dos' go with the masculine 'objetivos', so
 * another word for goal would mean changing the texts around it as well.
 */
export default {
  pgl_cell_rewards: 'Llaves',
  pgl_goal_progress: '%1$s de %2$s',
  pgl_goal_reward_error: 'Tu recompensa aún no ha llegado. Inténtalo de nuevo en un momento: no se pierde.',
  season_pass_premium_goal_locked_cta: 'Ver',
  season_pass_premium_goal_locked_description: 'Nuevos cada día',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Únete a un club para desbloquearlo',
  guild_goal_tag: 'Club',
  pgl_two_premium_goals: 'Dos objetivos VIP',
  pgl_premium_goals: '%s objetivo VIP',
  pgl_premium_goals_plural: '%s objetivos VIP',
  guild_goal_locked: 'Un objetivo del club',
};
