/**
 * English texts of the start page by key; names inside %{…} are filled in by the caller, such as
 * count and time from StoreList, so they must stay as they are.
 */
export default {
  debug_start_letter_title: 'Your lucky letter',
  debug_start_letter_note: 'It waits in your rack after a restart.',
  debug_start_texts_title: 'The app speaks your language',
  debug_start_texts_note: '%{language}, and today is %{date}.',
  debug_start_error_title: 'What breaks here stays here',
  debug_start_error_note: 'Everything around it plays on.',
  debug_start_error_button: 'Break it',
  debug_start_stores_title: 'Stores',
  debug_start_stores_note: '%{count} store, ready after %{time} ms',
  debug_start_stores_note_plural: '%{count} stores, all ready after %{time} ms',
};
