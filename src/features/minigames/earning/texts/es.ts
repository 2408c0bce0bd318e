export default {
  minigame_events_board_tip_1: 'Hay <b>%1$s</b> en tus fichas. ¡Juégalas!',
  minigame_events_board_tip_2: 'Con el medidor lleno, tus <b>%1$s</b> se convierten en <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Gasta tus <b>%2$s</b> en los tableros de %3$s.',
  minigame_events_gb_resource_counter: 'Tus %s',
  minigame_events_gameboard_meter_tooltip_one: '¡Ya tienes %s para un tablero!',
  minigame_events_gameboard_meter_tooltip_two: 'Ya tienes %s para un tablero. ¡Juégalo antes de reunir más!',
};
