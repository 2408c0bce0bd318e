export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Time for an update',
  season_pass_unsupported_version_update_available_dialog_message:
    'This season needs the latest version of the app. Update it, and your goals and rewards are there again.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Goals need the latest version of the app. Your game stays as it is: update, then carry on.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Update',
  season_pass_hud_null_state_word: 'SOON',
  season_pass_hud_null_state_message: 'A new season',
  season_pass_hud_null_state_note: 'Goals go on meanwhile',
  season_pass_hud_unsupported_state_message: 'The new season is here',
  season_pass_hud_unsupported_state_note: 'It needs a newer app',
  season_pass_hud_banner_new_season: 'New season',
  season_pass_hud_banner_ending_soon: 'Ends soon',
  season_pass_hud_ribbon_claim: 'Claim',
  season_pass_hud_ribbon_claim_rewards: 'Claim %d reward',
  season_pass_hud_ribbon_claim_rewards_plural: 'Claim %d rewards',
  season_pass_hud_ribbon_claim_goals: 'Claim %d goal',
  season_pass_hud_ribbon_claim_goals_plural: 'Claim %d goals',
  season_pass_hud_ribbon_new_goals: '%d new',
  season_pass_hud_ribbon_new_goals_plural: '%d new',
  season_pass_hud_ribbon_streak_maintain: 'Day %d',
  season_pass_hud_ribbon_streak_expiring: 'Keep your day',
  season_pass_hud_ribbon_streak_expiring_plural: 'Keep your %d days',
  season_pass_hud_ribbon_streak_days: '%d day',
  season_pass_hud_ribbon_streak_days_plural: '%d days',
  season_pass_hud_ribbon_expires_in: '%s left',
  season_pass_rollover_notice_title: 'The next season is on its way',
  season_pass_rollover_notice_message:
    'Its levels and rewards will be here soon. Your goals go on meanwhile, and so do your days in a row.',
  season_pass_rollover_notice_message_initial:
    'In a season your goals carry you from level to level, each with a reward. The first one begins soon. Your goals are here already.',
  season_pass_rollover_notice_cta: 'See my goals',
};
