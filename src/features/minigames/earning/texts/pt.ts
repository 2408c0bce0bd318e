export default {
  minigame_events_board_tip_1: 'Há <b>%1$s</b> nas suas peças. Jogue para juntar!',
  minigame_events_board_tip_2: 'O medidor cheio troca <b>%1$s</b> por <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Use <b>%2$s</b> nos tabuleiros de %3$s.',
  minigame_events_gb_resource_counter: 'Total de %s',
  minigame_events_gameboard_meter_tooltip_one: 'Agora você tem %s para um tabuleiro!',
  minigame_events_gameboard_meter_tooltip_two: 'Você já tem %s para um tabuleiro. Jogue antes de juntar mais!',
};
