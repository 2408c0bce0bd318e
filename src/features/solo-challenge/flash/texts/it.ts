/**
 * The Italian texts, in the informal form. The title has a feminine participle, "iniziata", so the
 * name put in for %s should suit it. The apostrophe in "c’è" is typographic and leaves the
 * single-quoted string whole.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s è iniziata',
  flash_solo_challenge_available_notification_message: '%s ti aspetta per primo. Solo per pochi giorni!',
  flash_solo_challenge_available_notification_fallback_title: 'Scala lampo',
  flash_solo_challenge_available_notification_fallback_message: 'Nuovi bot ti aspettano per qualche giorno.',
  flash_ladder_message: '%1$d nuovi bot e un forziere per chi li batte tutti. Inizia %2$s.',
  flash_ladder_button: 'Fammi vedere',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Biglietti al completo: sfida %s finché c’è',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Hai tutti i biglietti. %s gioca ancora, ma non per molto!',
  flash_solo_challenge_tickets_refilled_notification_start: 'Hai tutti i biglietti. %s resta solo pochi giorni!',
};
