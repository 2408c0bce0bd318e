export default {
  create_game_solo_play_dialog_title: 'Allenamento',
  create_game_solo_play_dialog_message: 'Otto gioca con te. In che lingua oggi?',
  lrm2_solo_play_cell_view_description: 'Senza orologio né testimoni',
  create_game_table_section_button_solo_play_cell_description: 'Otto c’è sempre, anche senza rete',
  solo_play_max_games_error_title: 'Otto ha le braccia piene',
  solo_play_max_games_error_message:
    'Non riesce a reggere altre partite di allenamento. Finiscine una e ridarà le lettere.',
  create_game_table_section_button_open_practice_partners_cell_title: 'Compagni di allenamento',
  create_game_table_section_button_open_practice_partners_cell_description: 'Sempre pronti per una partita',
  create_game_list_practice_partner_title: 'Compagni di allenamento',
  open_practice_partners_confirm_dialog_message: 'Rispondono in fretta e non temono di perdere.',
  practice_partners_max_games_title: 'Abbastanza compagni per ora',
  practice_partners_max_games_message:
    'Stai già giocando con tutti i compagni possibili. Finisci una partita e il prossimo è pronto.',
  practice_partners_forced_auto_start_notification_title: 'Qualcuno vuole giocare',
  practice_partners_forced_auto_start_notification_message: '%s ha composto la prima parola. Tocca a te!',
  create_game_flow_improvement_action_button_start: 'Inizia',
  pick_my_match_cell_title: 'Scegli tu',
  pick_my_match_cell_subtitle: 'Un tocco e Otto ti trova un avversario',
};
