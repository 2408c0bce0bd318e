export default {
  create_game_solo_play_dialog_title: 'Práctica',
  create_game_solo_play_dialog_message: 'Otto juega contigo. ¿En qué idioma jugáis hoy?',
  lrm2_solo_play_cell_view_description: 'Sin reloj y sin testigos',
  create_game_table_section_button_solo_play_cell_description: 'Otto siempre está, con o sin conexión',
  solo_play_max_games_error_title: 'Otto no da abasto',
  solo_play_max_games_error_message:
    'Ya juegas todas las partidas de práctica que puede llevar a la vez. Termina una y volverá a repartir.',
  create_game_table_section_button_open_practice_partners_cell_title: 'Compañeros de práctica',
  create_game_table_section_button_open_practice_partners_cell_description: 'Siempre con ganas de jugar',
  create_game_list_practice_partner_title: 'Compañeros de práctica',
  open_practice_partners_confirm_dialog_message: 'Responden rápido y no les importa perder.',
  practice_partners_max_games_title: 'Bastantes compañeros por ahora',
  practice_partners_max_games_message:
    'Ya juegas con todos los compañeros de práctica posibles. Termina una partida y el siguiente estará listo.',
  practice_partners_forced_auto_start_notification_title: 'Alguien quiere jugar',
  practice_partners_forced_auto_start_notification_message: '%s ha puesto la primera palabra. ¡Te toca!',
  create_game_flow_improvement_action_button_start: 'Empezar',
  pick_my_match_cell_title: 'Elige por mí',
  pick_my_match_cell_subtitle: 'Un toque y Otto te encuentra rival',
};
