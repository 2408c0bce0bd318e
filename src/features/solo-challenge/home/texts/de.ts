export default {
  solo_challenge_section_title: 'Sololeiter',
  solo_challenge_gamelist_play_free: 'Spielen',
  solo_challenge_tier_progress_text: '%1$s von %2$s besiegt',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'Wieder da in %s',
  lrm3_solo_series_is_available_now: 'wartet auf der Leiter auf dich',
  onboarding_tooltip_solo_challenge_cell: 'Hier kletterst du weiter',
};
