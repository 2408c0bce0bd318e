export default {
  solo_challenge_section_title: 'Escada solo',
  solo_challenge_gamelist_play_free: 'Jogar',
  solo_challenge_tier_progress_text: '%1$s de %2$s vencidos',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'Volta em %s',
  lrm3_solo_series_is_available_now: 'espera por você na escada',
  onboarding_tooltip_solo_challenge_cell: 'Aqui você continua subindo',
};
