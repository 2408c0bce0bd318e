export default {
  pgl_hud_claim_goals: 'Recoge %d objetivo',
  pgl_hud_claim_goals_plural: 'Recoge %d objetivos',
  pgl_hud_new_goals: '%d nuevo',
  pgl_hud_new_goals_plural: '%d nuevos',
  pgl_hud_time_left: 'Quedan %s',
};
