export default {
  pgl_hud_claim_goals: 'Ritira %d obiettivo',
  pgl_hud_claim_goals_plural: 'Ritira %d obiettivi',
  pgl_hud_new_goals: '%d nuovo',
  pgl_hud_new_goals_plural: '%d nuovi',
  pgl_hud_time_left: 'Ancora %s',
};
