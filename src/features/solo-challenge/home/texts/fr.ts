export default {
  solo_challenge_section_title: 'Échelle solo',
  solo_challenge_gamelist_play_free: 'Jouer',
  solo_challenge_tier_progress_text: '%1$s sur %2$s battus',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'De retour dans %s',
  lrm3_solo_series_is_available_now: 't’attend sur l’échelle',
  onboarding_tooltip_solo_challenge_cell: 'Ici, tu continues à grimper',
};
