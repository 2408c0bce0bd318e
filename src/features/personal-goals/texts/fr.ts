export default {
  pgl_gl_hud_goals_claimable: 'Récupère tes récompenses !',
  pgl_gl_hud_goals_new_challenges: 'De nouveaux objectifs t’attendent !',
  pgl_gl_hud_goals_new_challenges_short: 'Nouveaux objectifs !',
  pgl_goal_notif_title: 'Objectif atteint !',
  pgl_goal_notif_cta: 'Voir',
  pgl_new_goals_notification: 'De nouveaux objectifs sont là ! Par lequel commencer ?',
  pgl_cell_claim: 'Récupérer',
  pgl_cell_go: 'Jouer',
  pgl_cell_completed: 'Terminé',
};
