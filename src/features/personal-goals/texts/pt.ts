export default {
  pgl_gl_hud_goals_claimable: 'Resgate suas metas!',
  pgl_gl_hud_goals_new_challenges: 'Há metas novas!',
  pgl_gl_hud_goals_new_challenges_short: 'Metas novas!',
};
