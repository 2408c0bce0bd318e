export default {
  pgl_hud_claim_goals: '%d objectif à récupérer',
  pgl_hud_claim_goals_plural: '%d objectifs à récupérer',
  pgl_hud_new_goals: '%d nouveau',
  pgl_hud_new_goals_plural: '%d nouveaux',
  pgl_hud_time_left: 'Encore %s',
};
