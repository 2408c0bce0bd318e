export default {
  solo_challenge_section_title: 'Solo ladder',
  solo_challenge_gamelist_play_free: 'Play',
  solo_challenge_tier_progress_text: '%1$s of %2$s beaten',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'Back in %s',
  lrm3_solo_series_is_available_now: 'is waiting for you on the ladder',
  onboarding_tooltip_solo_challenge_cell: 'Here you go on climbing',
};
