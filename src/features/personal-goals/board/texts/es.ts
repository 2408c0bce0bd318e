/**
 * Spanish texts for a player's goals in the current game; the %s slot takes a value.
 */
export default {
  pgl_gb_dialog_title: 'Objetivos en esta partida',
  pgl_gb_dialog_completed: '%s: <b>¡todo conseguido!</b>',
  pgl_gb_dialog_complete_other_goals: 'Todos los objetivos',
  pgl_gb_dialog_no_goals_title: 'Aquí no hay objetivos',
  pgl_gb_dialog_no_goals_message: 'Tus objetivos te esperan en otras partidas.',
};
