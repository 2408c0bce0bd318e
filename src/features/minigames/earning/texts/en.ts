export default {
  minigame_events_board_tip_1: 'Play the tiles with <b>%1$s</b> to collect them!',
  minigame_events_board_tip_2: 'A full meter turns your <b>%1$s</b> into <b>%2$s</b>.',
  minigame_events_board_tip_3: 'Spend your <b>%2$s</b> on the boards of %3$s.',
  minigame_events_gb_resource_counter: 'Your %s',
  minigame_events_gameboard_meter_tooltip_one: 'That makes enough %s for a board!',
  minigame_events_gameboard_meter_tooltip_two: 'You already have the %s for a board. Play it before you collect more!',
};
