/**
 * French texts of the goals' rows; the numbered placeholders could change places if the wording
 * asked for it, since `%1$s` stays the progress and `%2$s` the target wherever they stand.
 */
export default {
  pgl_cell_rewards: 'Clés',
  pgl_goal_progress: '%1$s sur %2$s',
  pgl_goal_reward_error: 'Ta récompense n’est pas encore arrivée. Réessaie dans un instant : elle n’est pas perdue.',
  season_pass_premium_goal_locked_cta: 'Voir',
  season_pass_premium_goal_locked_description: 'De nouveaux chaque jour',
  season_pass_premium_goal_tag: 'VIP',
  guilds_pgl_locked_goal_description: 'Rejoins un club pour le débloquer',
  guild_goal_tag: 'Club',
  pgl_two_premium_goals: 'Deux objectifs VIP',
  pgl_premium_goals: '%s objectif VIP',
  pgl_premium_goals_plural: '%s objectifs VIP',
  guild_goal_locked: 'Un objectif de club',
};
