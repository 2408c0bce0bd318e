/**
 * Portuguese texts of the goals' rows; 'Novas', 'Duas' and 'Uma' are feminine because they go with
 * 'meta', so a different word for goal would touch all of these texts.
 */
export default {
  pgl_cell_rewards: 'Chaves',
  pgl_goal_progress: '%1$s de %2$s',
  pgl_goal_reward_error: 'Sua recompensa ainda não chegou. Tente de novo em instantes: ela não se perde.',
  season_pass_premium_goal_locked_cta: 'Ver',
  season_pass_premium_goal_locked_description: 'Novas todos os dias',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Entre em um clube para desbloquear',
  guild_goal_tag: 'Clube',
  pgl_two_premium_goals: 'Duas metas VIP',
  pgl_premium_goals: '%s meta VIP',
  pgl_premium_goals_plural: '%s metas VIP',
  guild_goal_locked: 'Uma meta do clube',
};
