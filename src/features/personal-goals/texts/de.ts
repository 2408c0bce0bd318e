export default {
  pgl_gl_hud_goals_claimable: 'Hol dir deine Belohnungen!',
  pgl_gl_hud_goals_new_challenges: 'Neue Ziele sind da!',
  pgl_gl_hud_goals_new_challenges_short: 'Neue Ziele!',
  pgl_goal_notif_title: 'Ziel erreicht!',
  pgl_goal_notif_cta: 'Ansehen',
  pgl_new_goals_notification: 'Neue Ziele sind da! Welches zuerst?',
  pgl_cell_claim: 'Abholen',
  pgl_cell_go: 'Los',
  pgl_cell_completed: 'Geschafft',
};
