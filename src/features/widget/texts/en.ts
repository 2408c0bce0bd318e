/**
 * English wording for the widget. A key added or renamed here has to change in the other languages
 * too, and both %d places must stay.
 */
export default {
  widget_player_score_string: '%d – %d',
  lrm3_widget_solo_challenge_description: 'Climb the ladder',
  lrm3_widget_dwp_description: 'Today’s puzzle',
  lrm3_widget_qpe_description: 'Quick play',
  lrm3_widget_word_wheel_description: 'Word wheel',
  lrm3_widget_practice_partners_description: 'Practice partner',
  lrm3_widget_practice_mode_description: 'Practise with Otto',
  lrm3_widget_wotd_description: 'Word of the day',
  lrm3_widget_match_of_the_day_description: 'Match of the day',
  lrm3_widget_new_game: 'New game',
  lrm3_widget_social: 'Play a friend',
};
