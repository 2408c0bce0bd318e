/**
 * The French texts, which say "tu" to the player. Their apostrophes are typographic, so they do
 * not end the single-quoted strings; a straight one would need a backslash. The number and the
 * name in flash_ladder_message are told apart by position, 1 and 2.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s a commencé',
  flash_solo_challenge_available_notification_message: '%s t’attend en premier. Pour quelques jours seulement !',
  flash_solo_challenge_available_notification_fallback_title: 'Échelle éclair',
  flash_solo_challenge_available_notification_fallback_message: 'De nouveaux bots sont là pour quelques jours.',
  flash_ladder_message: '%1$d nouveaux bots, et un coffre pour qui les bat tous. %2$s commence.',
  flash_ladder_button: 'Voir',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Tickets au complet : défie %s tant qu’il est temps',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Tes tickets sont au complet. %s joue encore, mais plus pour longtemps !',
  flash_solo_challenge_tickets_refilled_notification_start:
    'Tes tickets sont au complet. %s n’est là que quelques jours !',
};
