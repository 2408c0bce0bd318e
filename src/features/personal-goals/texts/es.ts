export default {
  pgl_gl_hud_goals_claimable: '¡Reclama tus metas!',
  pgl_gl_hud_goals_new_challenges: '¡Hay metas nuevas!',
  pgl_gl_hud_goals_new_challenges_short: '¡Metas nuevas!',
};
