export default {
  pgl_gb_dialog_title: 'Metas en esta partida',
  pgl_gb_dialog_completed: '%s: <b>¡todo conseguido!</b>',
  pgl_gb_dialog_complete_other_goals: 'Todas las metas',
  pgl_gb_dialog_no_goals_title: 'Aquí no hay metas',
  pgl_gb_dialog_no_goals_message: 'Tus metas te esperan en otras partidas.',
};
