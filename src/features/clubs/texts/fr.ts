/**
 * The French texts of the clubs, under the keys that `loc` is asked for. `%s` and `%d` are gaps
 * that the caller fills, as the title about a removal gets the club's name, so a translation must
 * keep them. The three cooldowns each have a second text ending in `_plural`, and both forms need
 * their `%d`: 1 gives “dans 1 jour”, 3 gives “dans 3 jours”. A refusal is counted in days, the
 * other two cooldowns in hours. The typographic apostrophes need no escaping within single quotes.
 */
export default {
  guilds_international: 'International',
  guilds_create_guild_open_type: 'Ouvert à tous',
  guilds_create_guild_closed_type: 'Sur demande',
  guilds_create_guild_secret_type: 'Secret',
  guilds_leave_dialog_title: 'Quitter ton club ?',
  guilds_leave_dialog_button: 'Quitter',
  guilds_leave_dialog_message_leader: 'Quelqu’un d’autre le dirigera alors.',
  guilds_leave_dialog_message_leader_last_member: 'Il n’y a plus que toi : si tu pars, le club disparaît.',
  guilds_leave_dialog_message_member: 'Tu vas manquer aux autres.',
  guilds_leaderboard_leave_dialog_message_member: 'Les trophées que tu as gagnés restent au club.',
  guilds_leave_dialog_message_closed: '%s doit encore t’accepter. D’ici là, tu n’as pas de club.',
  guilds_join_link_title: 'Rejoindre %s ?',
  guilds_join_button_title: 'Rejoindre',
  guilds_pending_first_request: 'Le club a reçu ta demande. Dès que quelqu’un dit oui, tu en fais partie.',
  guild_is_full_cannot_join_tooltip: 'Ce club est complet. Une place se libère dès que quelqu’un part.',
  guilds_joining_tooltip_rejected_cooldown: 'Tu pourras redemander à ce club dans %d jour.',
  guilds_joining_tooltip_rejected_cooldown_plural: 'Tu pourras redemander à ce club dans %d jours.',
  guilds_joining_tooltip_request_cooldown: 'Assez de demandes pour aujourd’hui. Tu pourras recommencer dans %d heure.',
  guilds_joining_tooltip_request_cooldown_plural:
    'Assez de demandes pour aujourd’hui. Tu pourras recommencer dans %d heures.',
  guilds_joining_tooltip_join_cooldown:
    'Assez de nouveaux clubs pour aujourd’hui. Tu pourras en rejoindre un dans %d heure.',
  guilds_joining_tooltip_join_cooldown_plural:
    'Assez de nouveaux clubs pour aujourd’hui. Tu pourras en rejoindre un dans %d heures.',
  guilds_removed_title: 'Tu n’es plus dans %s',
  guilds_removed_message: 'D’autres clubs seraient ravis de t’accueillir.',
  guilds_removed_button: 'Trouver un club',
};
