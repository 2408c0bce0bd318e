export default {
  pgl_gl_hud_goals_claimable: '¡Reclama tus metas!',
  pgl_gl_hud_goals_new_challenges: '¡Hay metas nuevas!',
  pgl_gl_hud_goals_new_challenges_short: '¡Metas nuevas!',
  pgl_goal_notif_title: '¡Objetivo alcanzado!',
  pgl_goal_notif_cta: 'Ver',
  pgl_new_goals_notification: '¡Hay objetivos nuevos! ¿Por cuál empiezas?',
};
