export default {
  pgl_gl_hud_goals_claimable: 'Resgate suas metas!',
  pgl_gl_hud_goals_new_challenges: 'Há metas novas!',
  pgl_gl_hud_goals_new_challenges_short: 'Metas novas!',
  pgl_goal_notif_title: 'Meta alcançada!',
  pgl_goal_notif_cta: 'Ver',
  pgl_new_goals_notification: 'Chegaram metas novas! Por qual você começa?',
  pgl_cell_claim: 'Resgatar',
  pgl_cell_go: 'Ir',
  pgl_cell_completed: 'Feita',
};
