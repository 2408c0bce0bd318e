/**
 * Italian lines for the games list, which address the player with the informal tu.
 */
export default {
  gamelist_your_turn_your_move: 'Tocca a te',
  gamelist_your_turn_passed: 'Ha passato. Tocca a te',
  gamelist_your_turn_swapped: 'Ha cambiato. Tocca a te',
  gamelist_your_turn_solo_series_waiting: 'Ti aspetta un’altra possibilità',
  gamelist_you_lost: 'Hai perso',
};
