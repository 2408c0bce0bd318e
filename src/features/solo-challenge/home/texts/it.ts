export default {
  solo_challenge_section_title: 'Scala in solitaria',
  solo_challenge_gamelist_play_free: 'Gioca',
  solo_challenge_tier_progress_text: '%1$s di %2$s battuti',
  solo_challenge_tier_progress_text_short: '%1$s / %2$s',
  lrm3_solo_series_available_in: 'Torna tra %s',
  lrm3_solo_series_is_available_now: 'ti aspetta sulla scala',
  onboarding_tooltip_solo_challenge_cell: 'Da qui continui a salire',
};
