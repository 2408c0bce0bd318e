/**
 * French texts for a player's goals in the current game, with a space before the colon.
 */
export default {
  pgl_gb_dialog_title: 'Objectifs de cette partie',
  pgl_gb_dialog_completed: '%s : <b>tout est atteint !</b>',
  pgl_gb_dialog_complete_other_goals: 'Tous les objectifs',
  pgl_gb_dialog_no_goals_title: 'Aucun objectif ici',
  pgl_gb_dialog_no_goals_message: 'Tes objectifs t’attendent dans d’autres parties.',
};
