export default {
  lrm3_daily_goals_header: 'Objectifs du jour',
  lrm3_daily_goals_time_left: 'Encore %s',
  lrm3_daily_goal_completion_v2: '%1$s sur %2$s',
  lrm3_daily_goals_completed: 'Réussi',
  lrm3_daily_goals_info_title: 'Petits objectifs, grands coffres',
  lrm3_daily_goals_info_message: 'Atteins un objectif et son coffre est à toi. Demain, il y en aura d’autres.',
  daily_goals_box_title: 'Objectif atteint !',
};
