/**
 * German lines for the games list, which address the player with the informal du.
 */
export default {
  gamelist_your_turn_your_move: 'Du bist am Zug',
  gamelist_your_turn_passed: 'Gepasst. Du bist am Zug',
  gamelist_your_turn_swapped: 'Getauscht. Du bist am Zug',
  gamelist_your_turn_solo_series_waiting: 'Noch eine Chance wartet auf dich',
  gamelist_you_lost: 'Verloren',
};
