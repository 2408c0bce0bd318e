export default {
  minigame_events_board_tip_1: 'Ci sono <b>%1$s</b> sulle tue tessere. Giocale!',
  minigame_events_board_tip_2: 'La barra piena trasforma <b>%1$s</b> in <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Usa <b>%2$s</b> sui tabelloni di %3$s.',
  minigame_events_gb_resource_counter: 'Totale %s',
  minigame_events_gameboard_meter_tooltip_one: 'Ora hai abbastanza %s per un tabellone!',
  minigame_events_gameboard_meter_tooltip_two:
    'Hai già abbastanza %s per un tabellone. Giocalo prima di raccoglierne altre!',
};
