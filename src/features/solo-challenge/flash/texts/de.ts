/**
 * The German texts, which address the player informally, with "dich" and "deine". In
 * flash_ladder_message the number is value 1 and the name value 2, so a translation may swap their
 * places but not their numbers. The fallback pair takes no values.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s hat begonnen',
  flash_solo_challenge_available_notification_message: '%s spielt als Erstes gegen dich. Nur für ein paar Tage!',
  flash_solo_challenge_available_notification_fallback_title: 'Blitzleiter',
  flash_solo_challenge_available_notification_fallback_message: 'Neue Bots sind da, für ein paar Tage.',
  flash_ladder_message: '%1$d neue Bots, und eine Kiste für alle, die sie besiegen. %2$s fängt an.',
  flash_ladder_button: 'Zeig her',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Tickets voll: Schnapp dir %s, solange es geht',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Deine Tickets sind voll. %s spielt noch, aber nicht mehr lange!',
  flash_solo_challenge_tickets_refilled_notification_start: 'Deine Tickets sind voll. %s ist nur ein paar Tage da!',
};
