export default {
  lrm3_daily_goals_header: 'Objetivos diarios',
  lrm3_daily_goals_time_left: 'Quedan %s',
  lrm3_daily_goal_completion_v2: '%1$s de %2$s',
  lrm3_daily_goals_completed: 'Hecho',
  lrm3_daily_goals_info_title: 'Objetivos pequeños, cajas grandes',
  lrm3_daily_goals_info_message: 'Alcanza un objetivo y su caja es tuya. Mañana habrá otros.',
  daily_goals_box_title: '¡Objetivo alcanzado!',
};
