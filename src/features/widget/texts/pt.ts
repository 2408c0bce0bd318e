/**
 * Portuguese wording for the widget, keyed like the other languages. The score string is the same
 * in each of them: two numbers with a dash between.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Suba a escada',
  lrm3_widget_dwp_description: 'O desafio de hoje',
  lrm3_widget_qpe_description: 'Jogo rápido',
  lrm3_widget_word_wheel_description: 'Roda de palavras',
  lrm3_widget_practice_partners_description: 'Parceiro de treino',
  lrm3_widget_practice_mode_description: 'Treine com o Otto',
  lrm3_widget_wotd_description: 'Palavra do dia',
  lrm3_widget_match_of_the_day_description: 'Partida do dia',
  lrm3_widget_new_game: 'Nova partida',
  lrm3_widget_social: 'Jogue com amigos',
};
