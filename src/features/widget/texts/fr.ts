/**
 * French wording for the widget, under keys shared with the other languages. Only the values are
 * translated; the score string keeps its two %d places in order.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Grimpe à l’échelle',
  lrm3_widget_dwp_description: 'Le défi du jour',
  lrm3_widget_qpe_description: 'Partie rapide',
  lrm3_widget_word_wheel_description: 'Roue des mots',
  lrm3_widget_practice_partners_description: 'Joue avec un bot',
  lrm3_widget_practice_mode_description: 'Entraîne-toi avec Otto',
  lrm3_widget_wotd_description: 'Mot du jour',
  lrm3_widget_match_of_the_day_description: 'Partie du jour',
  lrm3_widget_new_game: 'Nouvelle partie',
  lrm3_widget_social: 'Joue avec un ami',
};
