export default {
  lrm3_daily_goals_header: 'Metas do dia',
  lrm3_daily_goals_time_left: 'Mais %s',
  lrm3_daily_goal_completion_v2: '%1$s de %2$s',
  lrm3_daily_goals_completed: 'Concluída',
  lrm3_daily_goals_info_title: 'Metas pequenas, baús grandes',
  lrm3_daily_goals_info_message: 'Alcance uma meta e o baú dela é seu. Amanhã tem mais.',
  daily_goals_box_title: 'Meta alcançada!',
};
