/**
 * Spanish lines for the games list, which address the player with the informal tú.
 */
export default {
  gamelist_your_turn_your_move: 'Te toca',
  gamelist_your_turn_passed: 'Ha pasado. Te toca',
  gamelist_your_turn_swapped: 'Ha cambiado fichas. Te toca',
  gamelist_your_turn_solo_series_waiting: 'Te espera otra oportunidad',
  gamelist_you_lost: 'Has perdido',
};
