/**
 * German texts for a player's goals in the current game, with one %s slot to keep.
 */
export default {
  pgl_gb_dialog_title: 'Ziele in diesem Spiel',
  pgl_gb_dialog_completed: '%s: <b>alles geschafft!</b>',
  pgl_gb_dialog_complete_other_goals: 'Alle Ziele',
  pgl_gb_dialog_no_goals_title: 'Hier gibt’s keine Ziele',
  pgl_gb_dialog_no_goals_message: 'Deine Ziele warten in anderen Spielen.',
};
