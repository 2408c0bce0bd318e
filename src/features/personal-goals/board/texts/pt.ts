/**
 * Portuguese texts for a player's goals in the current game, under the same keys throughout.
 */
export default {
  pgl_gb_dialog_title: 'Metas nesta partida',
  pgl_gb_dialog_completed: '%s: <b>tudo feito!</b>',
  pgl_gb_dialog_complete_other_goals: 'Todas as metas',
  pgl_gb_dialog_no_goals_title: 'Nenhuma meta aqui',
  pgl_gb_dialog_no_goals_message: 'Suas metas esperam em outras partidas.',
};
