export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Zeit für ein Update',
  season_pass_unsupported_version_update_available_dialog_message:
    'Diese Saison braucht die neueste Version der App. Nach dem Update sind deine Ziele und Belohnungen wieder da.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Ziele brauchen die neueste Version der App. Dein Spiel bleibt, wie es ist: Hol dir das Update und spiel weiter.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Aktualisieren',
  season_pass_hud_null_state_word: 'BALD',
  season_pass_hud_null_state_message: 'Eine neue Saison',
  season_pass_hud_null_state_note: 'Ziele laufen weiter',
  season_pass_hud_unsupported_state_message: 'Die neue Saison ist da',
  season_pass_hud_unsupported_state_note: 'Hol dir das Update',
  season_pass_hud_banner_new_season: 'Neue Saison',
  season_pass_hud_banner_ending_soon: 'Endet bald',
  season_pass_hud_ribbon_claim: 'Abholen',
  season_pass_hud_ribbon_claim_rewards: '%d Belohnung holen',
  season_pass_hud_ribbon_claim_rewards_plural: '%d Belohnungen holen',
  season_pass_hud_ribbon_claim_goals: '%d Ziel abholen',
  season_pass_hud_ribbon_claim_goals_plural: '%d Ziele abholen',
  season_pass_hud_ribbon_new_goals: '%d neu',
  season_pass_hud_ribbon_new_goals_plural: '%d neu',
  season_pass_hud_ribbon_streak_maintain: 'Tag %d',
  season_pass_hud_ribbon_streak_expiring: 'Rette deinen Tag',
  season_pass_hud_ribbon_streak_expiring_plural: 'Rette deine %d Tage',
  season_pass_hud_ribbon_streak_days: '%d Tag',
  season_pass_hud_ribbon_streak_days_plural: '%d Tage',
  season_pass_hud_ribbon_expires_in: 'Noch %s',
  season_pass_rollover_notice_title: 'Die nächste Saison kommt',
  season_pass_rollover_notice_message:
    'Bald sind neue Level und Belohnungen da. Deine Ziele laufen weiter, und deine Tage in Folge auch.',
  season_pass_rollover_notice_message_initial:
    'In einer Saison bringen dich deine Ziele von Level zu Level, jedes mit einer Belohnung. Die erste beginnt bald. Deine Ziele sind schon da.',
  season_pass_rollover_notice_cta: 'Zu meinen Zielen',
};
