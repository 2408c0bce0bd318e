/**
 * The English texts. With 5 and Quick Dash, flash_ladder_message reads "5 new bots, and a box for
 * whoever beats them all. Quick Dash starts." The fallback pair has no placeholders because
 * renderFlashNotice fills in nothing there.
 */
export default {
  flash_solo_challenge_available_notification_title: '%s has begun',
  flash_solo_challenge_available_notification_message: '%s is the first to play you. Only for a few days!',
  flash_solo_challenge_available_notification_fallback_title: 'Flash ladder',
  flash_solo_challenge_available_notification_fallback_message: 'New bots are here for a few days.',
  flash_ladder_message: '%1$d new bots, and a box for whoever beats them all. %2$s starts.',
  flash_ladder_button: 'Show me',
  flash_solo_challenge_tickets_refilled_inline_notification: 'Tickets full: catch %s while you can',
  flash_solo_challenge_tickets_refilled_notification_continue:
    'Your tickets are full. %s is still playing, but not for long!',
  flash_solo_challenge_tickets_refilled_notification_start: 'Your tickets are full. %s is here for a few days only!',
};
