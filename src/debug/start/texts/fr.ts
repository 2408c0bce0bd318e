/**
 * French texts of the start page by key; the curly apostrophes need no escape within single
 * quotes, and the names inside %{…} stay untranslated because values are matched to them.
 */
export default {
  debug_start_letter_title: 'Ta lettre porte-bonheur',
  debug_start_letter_note: 'Elle t’attend sur ton chevalet après un redémarrage.',
  debug_start_texts_title: 'L’appli parle ta langue',
  debug_start_texts_note: '%{language}, et nous sommes le %{date}.',
  debug_start_error_title: 'Ce qui casse ici reste ici',
  debug_start_error_note: 'Tout le reste continue de jouer.',
  debug_start_error_button: 'Tout casser',
  debug_start_stores_title: 'Stores',
  debug_start_stores_note: '%{count} store, prêt après %{time} ms',
  debug_start_stores_note_plural: '%{count} stores, tous prêts après %{time} ms',
};
