export default {
  pgl_hud_claim_goals: '%d Ziel abholen',
  pgl_hud_claim_goals_plural: '%d Ziele abholen',
  pgl_hud_new_goals: '%d neu',
  pgl_hud_new_goals_plural: '%d neu',
  pgl_hud_time_left: 'Noch %s',
};
