export default {
  lrm3_daily_goals_header: 'Tagesziele',
  lrm3_daily_goals_time_left: 'Noch %s',
  lrm3_daily_goal_completion_v2: '%1$s von %2$s',
  lrm3_daily_goals_completed: 'Geschafft',
  lrm3_daily_goals_info_title: 'Kleine Ziele, große Kisten',
  lrm3_daily_goals_info_message: 'Erreich ein Ziel, und seine Kiste gehört dir. Morgen gibt es neue.',
  daily_goals_box_title: 'Ziel erreicht!',
};
