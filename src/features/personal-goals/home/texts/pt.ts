export default {
  pgl_hud_claim_goals: 'Resgate %d meta',
  pgl_hud_claim_goals_plural: 'Resgate %d metas',
  pgl_hud_new_goals: '%d nova',
  pgl_hud_new_goals_plural: '%d novas',
  pgl_hud_time_left: 'Mais %s',
};
