/**
 * French texts for the ladder, with the keys of the other languages. The apostrophes inside the
 * words are typographic ones, which do not end a single-quoted string; a straight one would need a
 * backslash. The number may stand in mid-sentence, as in 'Encore %d jusqu’au coffre', where 4
 * gives 'Encore 4 jusqu’au coffre'.
 */
export default {
  lrm3_solo_series_event_completed: 'Tout en haut !',
  solo_challenge_tab_normal: 'Normale',
  solo_challenge_tab_expert: 'Expert',
  solo_series_locked_ladder: 'Bats d’abord tous les bots ici',
  solo_series_star_count: '%d étoile',
  solo_series_star_count_plural: '%d étoiles',
  solo_series_stars_to_box: 'Encore %d jusqu’au coffre',
  solo_series_all_star_boxes: 'Tous les coffres sont à toi',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Revanche gratuite dans %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Jouer coûte des tickets. Ils reviennent tout seuls.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'Tu as %1$s tickets. De nouveaux reviennent en dessous de %2$s.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'Un cadeau pour toi : tu as maintenant %1$s tickets, plus que les %2$s habituels !',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s tickets : il n’y a plus de place. À toi de jouer !',
  solo_series_over_title: 'Cette ascension est terminée',
  solo_series_over_message: 'Tes étoiles et tes coffres restent à toi. La prochaine échelle arrive bientôt.',
  solo_series_over_home: 'Retour',
};
