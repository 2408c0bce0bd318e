export default {
  pgl_gl_hud_goals_claimable: '¡Recoge tus objetivos!',
  pgl_gl_hud_goals_new_challenges: '¡Hay objetivos nuevos!',
  pgl_gl_hud_goals_new_challenges_short: '¡Objetivos nuevos!',
  pgl_goal_notif_title: '¡Objetivo alcanzado!',
  pgl_goal_notif_cta: 'Ver',
  pgl_new_goals_notification: '¡Hay objetivos nuevos! ¿Por cuál empiezas?',
  pgl_cell_claim: 'Recoger',
  pgl_cell_go: 'Ir',
  pgl_cell_completed: 'Hecho',
};
