export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Hora de atualizar',
  season_pass_unsupported_version_update_available_dialog_message:
    'Esta temporada precisa da versão mais recente do app. Atualize e suas metas e recompensas voltam.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'As metas precisam da versão mais recente do app. Sua partida fica como está: atualize e continue.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Atualizar',
  season_pass_hud_null_state_word: 'LOGO',
  season_pass_hud_null_state_message: 'Nova temporada',
  season_pass_hud_null_state_note: 'As metas continuam',
  season_pass_hud_unsupported_state_message: 'A nova temporada chegou',
  season_pass_hud_unsupported_state_note: 'Só falta atualizar',
  season_pass_hud_banner_new_season: 'Nova temporada',
  season_pass_hud_banner_ending_soon: 'Acaba logo',
  season_pass_hud_ribbon_claim: 'Resgatar',
  season_pass_hud_ribbon_claim_rewards: 'Resgate %d recompensa',
  season_pass_hud_ribbon_claim_rewards_plural: 'Resgate %d recompensas',
  season_pass_hud_ribbon_claim_goals: 'Resgate %d meta',
  season_pass_hud_ribbon_claim_goals_plural: 'Resgate %d metas',
  season_pass_hud_ribbon_new_goals: '%d nova',
  season_pass_hud_ribbon_new_goals_plural: '%d novas',
  season_pass_hud_ribbon_streak_maintain: 'Dia %d',
  season_pass_hud_ribbon_streak_expiring: 'Salve seu dia',
  season_pass_hud_ribbon_streak_expiring_plural: 'Salve seus %d dias',
  season_pass_hud_ribbon_streak_days: '%d dia',
  season_pass_hud_ribbon_streak_days_plural: '%d dias',
  season_pass_hud_ribbon_expires_in: 'Acaba em %s',
  season_pass_rollover_notice_title: 'A próxima temporada está chegando',
  season_pass_rollover_notice_message:
    'Em breve haverá novos níveis e recompensas. Enquanto isso, suas metas e seus dias seguidos continuam.',
  season_pass_rollover_notice_message_initial:
    'Em uma temporada, suas metas levam você de nível em nível, cada um com uma recompensa. A primeira começa logo. Suas metas já estão aqui.',
  season_pass_rollover_notice_cta: 'Ver minhas metas',
};
