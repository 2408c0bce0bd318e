export default {
  lrm3_daily_goals_header: 'Daily goals',
  lrm3_daily_goals_time_left: '%s left',
  lrm3_daily_goal_completion_v2: '%1$s of %2$s',
  lrm3_daily_goals_completed: 'Done',
  lrm3_daily_goals_info_title: 'Small goals, big boxes',
  lrm3_daily_goals_info_message: 'Reach a goal and its box is yours. Tomorrow there are new ones.',
  daily_goals_box_title: 'Goal reached!',
};
