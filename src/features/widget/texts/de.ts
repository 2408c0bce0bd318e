/**
 * German wording for the widget, under the same keys as in the other languages. The score string
 * takes two whole numbers, the player's before the opponent's.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Erklimm die Leiter',
  lrm3_widget_dwp_description: 'Das Tagesrätsel',
  lrm3_widget_qpe_description: 'Schnellspiel',
  lrm3_widget_word_wheel_description: 'Wortrad',
  lrm3_widget_practice_partners_description: 'Übungspartner',
  lrm3_widget_practice_mode_description: 'Üben mit Otto',
  lrm3_widget_wotd_description: 'Wort des Tages',
  lrm3_widget_match_of_the_day_description: 'Spiel des Tages',
  lrm3_widget_new_game: 'Neues Spiel',
  lrm3_widget_social: 'Spiel mit Freunden',
};
