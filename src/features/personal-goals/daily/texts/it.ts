export default {
  lrm3_daily_goals_header: 'Obiettivi del giorno',
  lrm3_daily_goals_time_left: 'Ancora %s',
  lrm3_daily_goal_completion_v2: '%1$s di %2$s',
  lrm3_daily_goals_completed: 'Fatto',
  lrm3_daily_goals_info_title: 'Piccoli obiettivi, grandi forzieri',
  lrm3_daily_goals_info_message: 'Raggiungi un obiettivo e il suo forziere è tuo. Domani ce ne saranno altri.',
  daily_goals_box_title: 'Obiettivo raggiunto!',
};
