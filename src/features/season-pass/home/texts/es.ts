export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Toca actualizar',
  season_pass_unsupported_version_update_available_dialog_message:
    'Esta temporada necesita la última versión de la app. Actualízala y volverás a tener tus objetivos y recompensas.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Los objetivos necesitan la última versión de la app. Tu partida se queda como está: actualiza y sigue jugando.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Actualizar',
  season_pass_hud_null_state_word: 'PRONTO',
  season_pass_hud_null_state_message: 'Nueva temporada',
  season_pass_hud_null_state_note: 'Los objetivos siguen',
  season_pass_hud_unsupported_state_message: 'Ya hay nueva temporada',
  season_pass_hud_unsupported_state_note: 'Solo falta actualizar',
  season_pass_hud_banner_new_season: 'Nueva temporada',
  season_pass_hud_banner_ending_soon: 'Termina pronto',
  season_pass_hud_ribbon_claim: 'Recoger',
  season_pass_hud_ribbon_claim_rewards: 'Recoge %d recompensa',
  season_pass_hud_ribbon_claim_rewards_plural: 'Recoge %d recompensas',
  season_pass_hud_ribbon_claim_goals: 'Recoge %d objetivo',
  season_pass_hud_ribbon_claim_goals_plural: 'Recoge %d objetivos',
  season_pass_hud_ribbon_new_goals: '%d nuevo',
  season_pass_hud_ribbon_new_goals_plural: '%d nuevos',
  season_pass_hud_ribbon_streak_maintain: 'Día %d',
  season_pass_hud_ribbon_streak_expiring: 'Mantén tu día',
  season_pass_hud_ribbon_streak_expiring_plural: 'Mantén tus %d días',
  season_pass_hud_ribbon_streak_days: '%d día',
  season_pass_hud_ribbon_streak_days_plural: '%d días',
  season_pass_hud_ribbon_expires_in: 'Quedan %s',
  season_pass_rollover_notice_title: 'La próxima temporada está en camino',
  season_pass_rollover_notice_message:
    'Sus niveles y recompensas llegarán pronto. Mientras tanto, tus objetivos y tus días seguidos continúan.',
  season_pass_rollover_notice_message_initial:
    'En una temporada, tus objetivos te llevan de nivel en nivel, cada uno con su recompensa. La primera empieza pronto. Tus objetivos ya están aquí.',
  season_pass_rollover_notice_cta: 'Ver mis objetivos',
};
