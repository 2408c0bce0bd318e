/**
 * Italian wording for the widget, keyed like the other languages. Both %d places in the score
 * string must stay, as they take the two players' scores.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Sali la scala',
  lrm3_widget_dwp_description: 'La sfida di oggi',
  lrm3_widget_qpe_description: 'Partita veloce',
  lrm3_widget_word_wheel_description: 'Ruota delle parole',
  lrm3_widget_practice_partners_description: 'Allenamento',
  lrm3_widget_practice_mode_description: 'Allenati con Otto',
  lrm3_widget_wotd_description: 'Parola del giorno',
  lrm3_widget_match_of_the_day_description: 'Partita del giorno',
  lrm3_widget_new_game: 'Nuova partita',
  lrm3_widget_social: 'Gioca con un amico',
};
