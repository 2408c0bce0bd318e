export default {
  season_pass_unsupported_version_update_available_dialog_title: 'È ora di aggiornare',
  season_pass_unsupported_version_update_available_dialog_message:
    'Questa stagione richiede l’ultima versione dell’app. Aggiornala e ritroverai obiettivi e premi.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Gli obiettivi richiedono l’ultima versione dell’app. La tua partita resta com’è: aggiorna e continua.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Aggiorna',
  season_pass_hud_null_state_word: 'PRESTO',
  season_pass_hud_null_state_message: 'Una nuova stagione',
  season_pass_hud_null_state_note: 'Gli obiettivi continuano',
  season_pass_hud_unsupported_state_message: 'La nuova stagione è qui',
  season_pass_hud_unsupported_state_note: 'Basta aggiornare',
  season_pass_hud_banner_new_season: 'Nuova stagione',
  season_pass_hud_banner_ending_soon: 'Finisce presto',
  season_pass_hud_ribbon_claim: 'Riscuoti',
  season_pass_hud_ribbon_claim_rewards: 'Riscuoti %d premio',
  season_pass_hud_ribbon_claim_rewards_plural: 'Riscuoti %d premi',
  season_pass_hud_ribbon_claim_goals: 'Riscuoti %d obiettivo',
  season_pass_hud_ribbon_claim_goals_plural: 'Riscuoti %d obiettivi',
  season_pass_hud_ribbon_new_goals: '%d nuovo',
  season_pass_hud_ribbon_new_goals_plural: '%d nuovi',
  season_pass_hud_ribbon_streak_maintain: 'Giorno %d',
  season_pass_hud_ribbon_streak_expiring: 'Salva il tuo giorno',
  season_pass_hud_ribbon_streak_expiring_plural: 'Salva i tuoi %d giorni',
  season_pass_hud_ribbon_streak_days: '%d giorno',
  season_pass_hud_ribbon_streak_days_plural: '%d giorni',
  season_pass_hud_ribbon_expires_in: 'Ancora %s',
  season_pass_rollover_notice_title: 'La prossima stagione sta arrivando',
  season_pass_rollover_notice_message:
    'Presto ci saranno nuovi livelli e nuovi premi. Intanto i tuoi obiettivi continuano, e anche i giorni di fila.',
  season_pass_rollover_notice_message_initial:
    'In una stagione i tuoi obiettivi ti portano di livello in livello, ognuno con un premio. La prima comincia presto. I tuoi obiettivi sono già qui.',
  season_pass_rollover_notice_cta: 'Ai miei obiettivi',
};
