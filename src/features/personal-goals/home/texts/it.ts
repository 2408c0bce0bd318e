export default {
  pgl_hud_claim_goals: 'Riscuoti %d obiettivo',
  pgl_hud_claim_goals_plural: 'Riscuoti %d obiettivi',
  pgl_hud_new_goals: '%d nuovo',
  pgl_hud_new_goals_plural: '%d nuovi',
  pgl_hud_time_left: 'Ancora %s',
};
