/**
 * English texts for the ladder. Where a text takes two values they are numbered: %1$s is how many
 * tickets the player has, %2$s the number below which new ones grow back, so 12 and 10 give 'You
 * have 12 tickets. New ones grow back below 10.' The three solo_series_over texts fill the dialog
 * of eventOver.tsx.
 */
export default {
  lrm3_solo_series_event_completed: 'Climbed to the top',
  solo_challenge_tab_normal: 'Normal',
  solo_challenge_tab_expert: 'Expert',
  solo_series_locked_ladder: 'First beat every bot here',
  solo_series_star_count: '%d star',
  solo_series_star_count_plural: '%d stars',
  solo_series_stars_to_box: '%d to the next box',
  solo_series_all_star_boxes: 'All boxes are yours',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Next free replay in %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Games cost tickets. They grow back by themselves.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'You have %1$s tickets. New ones grow back below %2$s.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'A gift for you: now you have %1$s tickets, more than the usual %2$s!',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s tickets: there is no room for more. Time to play!',
  solo_series_over_title: 'This climb is over',
  solo_series_over_message: 'Your stars and boxes stay yours. The next ladder comes soon.',
  solo_series_over_home: 'Back home',
};
