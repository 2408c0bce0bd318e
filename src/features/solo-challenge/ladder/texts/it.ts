/**
 * Italian texts for the ladder, with the keys of the other languages. The ticket texts differ in
 * what they take: the plain tooltip takes nothing, the one for a full wallet a single %s, and the
 * two for more tickets than usual take %1$s and %2$s. A new wording has to keep the same
 * placeholders as its key has elsewhere.
 */
export default {
  lrm3_solo_series_event_completed: 'Sei in cima',
  solo_challenge_tab_normal: 'Normale',
  solo_challenge_tab_expert: 'Esperto',
  solo_series_locked_ladder: 'Prima batti tutti i bot qui',
  solo_series_star_count: '%d stella',
  solo_series_star_count_plural: '%d stelle',
  solo_series_stars_to_box: '%d al prossimo forziere',
  solo_series_all_star_boxes: 'I forzieri sono tutti tuoi',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Prossima rivincita gratis tra %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Giocare costa biglietti. Tornano da soli.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'Hai %1$s biglietti. Ne tornano altri sotto i %2$s.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'Un regalo per te: ora hai %1$s biglietti, più dei soliti %2$s!',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s biglietti: non ce ne stanno altri. È ora di giocare!',
  solo_series_over_title: 'Questa scalata è finita',
  solo_series_over_message: 'Le tue stelle e i tuoi forzieri restano tuoi. Presto arriva un’altra scala.',
  solo_series_over_home: 'Torna indietro',
};
