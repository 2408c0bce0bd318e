/**
 * Portuguese lines for the games list, which address the player as você, not tu.
 */
export default {
  gamelist_your_turn_your_move: 'É a sua vez',
  gamelist_your_turn_passed: 'Passou a vez. Agora é você',
  gamelist_your_turn_swapped: 'Trocou peças. Agora é você',
  gamelist_your_turn_solo_series_waiting: 'Mais uma chance espera por você',
  gamelist_you_lost: 'Você perdeu',
};
