/**
 * French lines for the games list, which address the player with the informal tu.
 */
export default {
  gamelist_your_turn_your_move: 'À toi de jouer',
  gamelist_your_turn_passed: 'Tour passé. À toi de jouer',
  gamelist_your_turn_swapped: 'A échangé. À toi de jouer',
  gamelist_your_turn_solo_series_waiting: 'Une autre chance t’attend',
  gamelist_you_lost: 'Perdu',
};
