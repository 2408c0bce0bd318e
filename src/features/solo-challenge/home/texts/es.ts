export default {
  solo_challenge_section_title: 'Escalera en solitario',
  solo_challenge_gamelist_play_free: 'Jugar',
  solo_challenge_tier_progress_text: '%1$s de %2$s vencidos',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'Vuelve en %s',
  lrm3_solo_series_is_available_now: 'te espera en la escalera',
  onboarding_tooltip_solo_challenge_cell: 'Aquí sigues subiendo',
};
