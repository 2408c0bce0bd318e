export default {
  pgl_gl_hud_goals_claimable: 'Riscuoti i tuoi obiettivi!',
  pgl_gl_hud_goals_new_challenges: 'Ci sono nuovi obiettivi!',
  pgl_gl_hud_goals_new_challenges_short: 'Nuovi obiettivi!',
};
