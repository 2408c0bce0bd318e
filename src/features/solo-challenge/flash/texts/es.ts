/**
 * The Spanish texts, in the informal form of address. The name ends flash_ladder_message, after
 * its verb, and still has to be %2$s, since the number of the bots is value 1. Each text about
 * full tickets takes a single name.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s ha comenzado',
  flash_solo_challenge_available_notification_message: '%s es tu primer rival. ¡Solo unos días!',
  flash_solo_challenge_available_notification_fallback_title: 'Escalera relámpago',
  flash_solo_challenge_available_notification_fallback_message: 'Hay bots nuevos durante unos días.',
  flash_ladder_message: '%1$d bots nuevos y una caja para quien los venza a todos. Empieza %2$s.',
  flash_ladder_button: 'Ver',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Entradas al completo: ¡a por %s antes de que se vaya!',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Tienes todas las entradas. ¡%s sigue en juego, pero no por mucho tiempo!',
  flash_solo_challenge_tickets_refilled_notification_start: 'Tienes todas las entradas. ¡%s solo se queda unos días!',
};
