/**
 * English texts for a player's goals in the current game, keyed like their translations.
 */
export default {
  pgl_gb_dialog_title: 'Goals in this game',
  pgl_gb_dialog_completed: '%s: <b>all done!</b>',
  pgl_gb_dialog_complete_other_goals: 'All goals',
  pgl_gb_dialog_no_goals_title: 'No goals here',
  pgl_gb_dialog_no_goals_message: 'Your goals are waiting in other games.',
};
