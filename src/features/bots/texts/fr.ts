export default {
  create_game_solo_play_dialog_title: 'Entraînement',
  create_game_solo_play_dialog_message: 'Otto joue avec toi. Dans quelle langue aujourd’hui ?',
  lrm2_solo_play_cell_view_description: 'Sans chrono ni témoins',
  create_game_table_section_button_solo_play_cell_description: 'Otto est toujours là, même hors connexion',
  solo_play_max_games_error_title: 'Otto a les bras chargés',
  solo_play_max_games_error_message:
    'Tu joues déjà toutes les parties d’entraînement qu’il peut tenir. Finis-en une et il redistribuera.',
  create_game_table_section_button_open_practice_partners_cell_title: 'Partenaires d’entraînement',
  create_game_table_section_button_open_practice_partners_cell_description: 'Toujours partants pour une partie',
  create_game_list_practice_partner_title: 'Partenaires d’entraînement',
  open_practice_partners_confirm_dialog_message: 'Ils répondent vite et ne craignent pas de perdre.',
  practice_partners_max_games_title: 'Assez de partenaires pour l’instant',
  practice_partners_max_games_message:
    'Tu joues déjà contre autant de partenaires que possible. Finis une partie, et le prochain est prêt.',
  practice_partners_forced_auto_start_notification_title: 'Quelqu’un veut jouer',
  practice_partners_forced_auto_start_notification_message: '%s a posé le premier mot. À toi de jouer !',
  create_game_flow_improvement_action_button_start: 'C’est parti',
  pick_my_match_cell_title: 'Choisis pour moi',
  pick_my_match_cell_subtitle: 'Touche, et Otto te trouve un adversaire',
};
