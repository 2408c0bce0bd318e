/**
 * English lines for the games list, under the keys that other languages share.
 */
export default {
  gamelist_your_turn_your_move: 'It’s your move',
  gamelist_your_turn_passed: 'Passed. It’s your move',
  gamelist_your_turn_swapped: 'Swapped tiles. It’s your move',
  gamelist_your_turn_solo_series_waiting: 'One more chance is waiting',
  gamelist_you_lost: 'You lost',
};
