export default {
  create_game_solo_play_dialog_title: 'Practice',
  create_game_solo_play_dialog_message: 'Otto plays along. Which language is it today?',
  lrm2_solo_play_cell_view_description: 'No clock, no witnesses',
  create_game_table_section_button_solo_play_cell_description: 'Otto is always there, network or not',
  solo_play_max_games_error_title: 'Otto’s arms are full',
  solo_play_max_games_error_message:
    'You’re playing as many practice games as he can hold. Finish one, and he deals again.',
  create_game_table_section_button_open_practice_partners_cell_title: 'Practice partners',
  create_game_table_section_button_open_practice_partners_cell_description: 'Always up for a game',
  create_game_list_practice_partner_title: 'Practice partners',
  open_practice_partners_confirm_dialog_message: 'They answer quickly and never mind losing.',
  practice_partners_max_games_title: 'Enough partners for now',
  practice_partners_max_games_message:
    'You’re already playing as many practice partners as you can. Finish a game, and the next one is ready.',
  practice_partners_forced_auto_start_notification_title: 'Somebody wants to play',
  practice_partners_forced_auto_start_notification_message: '%s has laid the first word. Your move!',
  create_game_flow_improvement_action_button_start: 'Start',
  pick_my_match_cell_title: 'Pick for me',
  pick_my_match_cell_subtitle: 'One tap, and Otto finds you a match',
};
