export default {
  pgl_hud_claim_goals: 'Claim %d goal',
  pgl_hud_claim_goals_plural: 'Claim %d goals',
  pgl_hud_new_goals: '%d new',
  pgl_hud_new_goals_plural: '%d new',
  pgl_hud_time_left: '%s left',
};
