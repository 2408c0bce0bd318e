export default {
  create_game_solo_play_dialog_title: 'Treino',
  create_game_solo_play_dialog_message: 'O Otto joga com você. Em que idioma hoje?',
  lrm2_solo_play_cell_view_description: 'Sem relógio, sem testemunhas',
  create_game_table_section_button_solo_play_cell_description: 'O Otto está sempre aqui, mesmo sem rede',
  solo_play_max_games_error_title: 'O Otto está com as mãos cheias',
  solo_play_max_games_error_message:
    'Ele não consegue segurar mais partidas de treino. Termine uma e ele distribui de novo.',
  create_game_table_section_button_open_practice_partners_cell_title: 'Parceiros de treino',
  create_game_table_section_button_open_practice_partners_cell_description: 'Sempre prontos para uma partida',
  create_game_list_practice_partner_title: 'Parceiros de treino',
  open_practice_partners_confirm_dialog_message: 'Respondem rápido e não ligam de perder.',
  practice_partners_max_games_title: 'Parceiros suficientes por agora',
  practice_partners_max_games_message:
    'Você já joga com o máximo de parceiros. Termine uma partida e o próximo estará pronto.',
  practice_partners_forced_auto_start_notification_title: 'Alguém quer jogar',
  practice_partners_forced_auto_start_notification_message: '%s montou a primeira palavra. É a sua vez!',
  create_game_flow_improvement_action_button_start: 'Começar',
  pick_my_match_cell_title: 'Escolha por mim',
  pick_my_match_cell_subtitle: 'Um toque, e o Otto encontra alguém',
};
