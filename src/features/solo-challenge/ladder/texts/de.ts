/**
 * German texts for the ladder, under the same keys as the other five languages here. A placeholder
 * such as %d, %s or %1$s has to survive a rewording, since a number or a time is put in its place:
 * 3 turns '%d bis zur nächsten Kiste' into '3 bis zur nächsten Kiste'. One star and several have
 * separate keys, the latter ending in _plural.
 */
export default {
  lrm3_solo_series_event_completed: 'Bis ganz oben geschafft',
  solo_challenge_tab_normal: 'Normal',
  solo_challenge_tab_expert: 'Experte',
  solo_series_locked_ladder: 'Besieg erst alle Bots hier',
  solo_series_star_count: '%d Stern',
  solo_series_star_count_plural: '%d Sterne',
  solo_series_stars_to_box: '%d bis zur nächsten Kiste',
  solo_series_all_star_boxes: 'Alle Kisten gehören dir',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Nächste Revanche gratis in %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Spiele kosten Tickets. Sie kommen von allein wieder.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'Du hast %1$s Tickets. Neue kommen erst unter %2$s wieder.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'Ein Geschenk für dich: Jetzt hast du %1$s Tickets, mehr als die üblichen %2$s!',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s Tickets: Mehr passen nicht hinein. Zeit zu spielen!',
  solo_series_over_title: 'Dieser Aufstieg ist vorbei',
  solo_series_over_message: 'Deine Sterne und Kisten bleiben dir. Die nächste Leiter kommt bald.',
  solo_series_over_home: 'Zurück',
};
