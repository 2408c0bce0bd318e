/**
 * Spanish wording for the widget, with the keys that the other languages share. The two %d places
 * take the player's score first, then the opponent's.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Sube la escalera',
  lrm3_widget_dwp_description: 'El reto de hoy',
  lrm3_widget_qpe_description: 'Partida rápida',
  lrm3_widget_word_wheel_description: 'Rueda de palabras',
  lrm3_widget_practice_partners_description: 'Compañero de práctica',
  lrm3_widget_practice_mode_description: 'Practica con Otto',
  lrm3_widget_wotd_description: 'Palabra del día',
  lrm3_widget_match_of_the_day_description: 'Partida del día',
  lrm3_widget_new_game: 'Nueva partida',
  lrm3_widget_social: 'Juega con amigos',
};
