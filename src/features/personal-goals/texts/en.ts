export default {
  pgl_gl_hud_goals_claimable: 'Claim your goals!',
  pgl_gl_hud_goals_new_challenges: 'New goals are here!',
  pgl_gl_hud_goals_new_challenges_short: 'New goals!',
  pgl_goal_notif_title: 'Goal reached!',
  pgl_goal_notif_cta: 'View',
  pgl_new_goals_notification: 'New goals are here! Which one is first?',
  pgl_cell_claim: 'Claim',
  pgl_cell_go: 'Go',
  pgl_cell_completed: 'Done',
};
