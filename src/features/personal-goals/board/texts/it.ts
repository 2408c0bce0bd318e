/**
 * Italian texts for a player's goals in the current game; the <b> pair marks the emphasis.
 */
export default {
  pgl_gb_dialog_title: 'Obiettivi in questa partita',
  pgl_gb_dialog_completed: '%s: <b>tutto fatto!</b>',
  pgl_gb_dialog_complete_other_goals: 'Tutti gli obiettivi',
  pgl_gb_dialog_no_goals_title: 'Nessun obiettivo qui',
  pgl_gb_dialog_no_goals_message: 'I tuoi obiettivi ti aspettano in altre partite.',
};
