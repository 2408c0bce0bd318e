export default {
  pgl_gl_hud_goals_claimable: 'Hol dir deine Belohnungen!',
  pgl_gl_hud_goals_new_challenges: 'Neue Ziele sind da!',
  pgl_gl_hud_goals_new_challenges_short: 'Neue Ziele!',
};
