export default {
  pgl_gl_hud_goals_claimable: 'Récupère tes récompenses !',
  pgl_gl_hud_goals_new_challenges: 'De nouveaux objectifs t’attendent !',
  pgl_gl_hud_goals_new_challenges_short: 'Nouveaux objectifs !',
};
