export default {
  pgl_gl_hud_goals_claimable: 'Riscuoti i tuoi obiettivi!',
  pgl_gl_hud_goals_new_challenges: 'Ci sono nuovi obiettivi!',
  pgl_gl_hud_goals_new_challenges_short: 'Nuovi obiettivi!',
  pgl_goal_notif_title: 'Obiettivo raggiunto!',
  pgl_goal_notif_cta: 'Vedi',
  pgl_new_goals_notification: 'Ci sono nuovi obiettivi! Da quale cominci?',
  pgl_cell_claim: 'Riscuoti',
  pgl_cell_go: 'Vai',
  pgl_cell_completed: 'Fatto',
};
