export default {
  minigame_events_board_tip_1: 'Il y a des <b>%1$s</b> sur tes lettres. Joue-les !',
  minigame_events_board_tip_2: 'Une jauge pleine change tes <b>%1$s</b> en <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Utilise tes <b>%2$s</b> sur les plateaux de %3$s.',
  minigame_events_gb_resource_counter: 'Tes %s',
  minigame_events_gameboard_meter_tooltip_one: 'Voilà tes %s pour un plateau !',
  minigame_events_gameboard_meter_tooltip_two:
    'Tu as déjà les %s pour un plateau. Joue-le avant d’en gagner d’autres !',
};
