/**
 * The Portuguese texts, which address the player as "você". Every %s stands for one name, and
 * flash_ladder_message takes a number and then a name. The two fallback texts have to make sense
 * alone, as they are shown when no ladder is at hand.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s começou',
  flash_solo_challenge_available_notification_message: '%s é o primeiro a jogar com você. Só por alguns dias!',
  flash_solo_challenge_available_notification_fallback_title: 'Escada relâmpago',
  flash_solo_challenge_available_notification_fallback_message: 'Novos bots estão aqui por alguns dias.',
  flash_ladder_message: '%1$d novos bots e um baú para quem vencer todos. %2$s começa.',
  flash_ladder_button: 'Quero ver',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Bilhetes completos: enfrente %s enquanto dá',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Seus bilhetes estão completos. %s ainda joga, mas não por muito tempo!',
  flash_solo_challenge_tickets_refilled_notification_start: 'Seus bilhetes estão completos. %s fica só alguns dias!',
};
