export default {
  minigame_events_board_tip_1: 'Auf deinen Steinen liegen <b>%1$s</b>. Leg die Steine und sammle sie ein!',
  minigame_events_board_tip_2: 'Ist die Anzeige voll, werden aus <b>%1$s</b> deine <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Deine <b>%2$s</b> gelten auf den Brettern von %3$s.',
  minigame_events_gb_resource_counter: 'Deine %s',
  minigame_events_gameboard_meter_tooltip_one: 'Das sind genug %s für ein Brett!',
  minigame_events_gameboard_meter_tooltip_two:
    'Für ein Brett hast du schon genug %s. Spiel es, bevor du weitersammelst!',
};
