export default {
  pgl_gl_hud_goals_claimable: 'Claim your goals!',
  pgl_gl_hud_goals_new_challenges: 'New goals are here!',
  pgl_gl_hud_goals_new_challenges_short: 'New goals!',
};
