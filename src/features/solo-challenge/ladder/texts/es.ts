/**
 * Spanish texts for the ladder, with the keys of the other languages. The numbers in %1$s and %2$s
 * bind each place to its value and not to its position, so a sentence may be turned round without
 * swapping the player's tickets and the usual amount. Singular 'estrella' and plural 'estrellas'
 * stand under two keys and change together.
 */
export default {
  lrm3_solo_series_event_completed: 'Has llegado arriba',
  solo_challenge_tab_normal: 'Normal',
  solo_challenge_tab_expert: 'Experto',
  solo_series_locked_ladder: 'Primero vence a todos los bots de aquí',
  solo_series_star_count: '%d estrella',
  solo_series_star_count_plural: '%d estrellas',
  solo_series_stars_to_box: '%d para la próxima caja',
  solo_series_all_star_boxes: 'Todas las cajas son tuyas',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Repetición gratis en %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Jugar cuesta entradas. Vuelven solas.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'Tienes %1$s entradas. Vuelven solas cuando hay menos de %2$s.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'Un regalo para ti: ahora tienes %1$s entradas, ¡más que las %2$s de siempre!',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s entradas: no caben más. ¡A jugar!',
  solo_series_over_title: 'Esta escalada ha terminado',
  solo_series_over_message: 'Tus estrellas y tus cajas siguen siendo tuyas. Pronto habrá otra escalera.',
  solo_series_over_home: 'Volver',
};
