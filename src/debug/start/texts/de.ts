/**
 * German texts of the start page by key; the stores note has a form for one store and one for
 * several, and both need %{count} and %{time}, which StoreList passes.
 */
export default {
  debug_start_letter_title: 'Dein Glücksbuchstabe',
  debug_start_letter_note: 'Nach einem Neustart liegt er wieder auf deiner Bank.',
  debug_start_texts_title: 'Die App spricht deine Sprache',
  debug_start_texts_note: '%{language}, und heute ist der %{date}.',
  debug_start_error_title: 'Was hier kaputtgeht, bleibt hier',
  debug_start_error_note: 'Alles ringsum spielt weiter.',
  debug_start_error_button: 'Kaputt machen',
  debug_start_stores_title: 'Stores',
  debug_start_stores_note: '%{count} Store, bereit nach %{time} ms',
  debug_start_stores_note_plural: '%{count} Stores, alle bereit nach %{time} ms',
};
