export default {
  dialog_ok: 'OK',
  dialog_cancel: 'Cancel',
  dialog_yes: 'Yes',
  dialog_no_thanks: 'No, thanks',
  dialog_error: 'Oops!',
  dialog_continue: 'Continue',
  dialog_generic_message: 'Something slipped off the board. Please try again in a moment.',

  create_game_dialog_badge_new: 'NEW',
  news_count: 'One new',
  news_count_plural: '%{count} new',
  loading_page_default_message: 'Shuffling the tiles…',
  loading_spinner: 'One moment…',
  no_connection_toaster_message: 'You’re offline',
  lrm2_offline_screen_view_controller_message:
    'Otto can’t reach the network. As soon as you’re back online, so is everything here.',

  page_error_title: 'This page didn’t load',
  page_error_message: 'Otto looked everywhere. Check your connection and try again.',
  page_error_retry: 'Try again',
  page_error_back: 'Go back',
  page_broken_title: 'Something slipped off the board',
  page_broken_message: 'Otto has picked it up. Try again, and this page is laid out anew.',

  header_back: 'Back',
  header_settings: 'Settings',
  dialog_close: 'Close',
  search_clear: 'Clear',
  overlay_ftue_great: 'Great',
  overlay_previous_page: 'Previous page',
  overlay_next_page: 'Next page',
  progress_of_goal: '%1$s of %2$s',
};
