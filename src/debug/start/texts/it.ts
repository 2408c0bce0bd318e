/**
 * Italian texts of the start page by key; “store” is the same in singular and plural, so the two
 * forms of the stores note differ in “pronto” and “tutti pronti”.
 */
export default {
  debug_start_letter_title: 'La tua lettera fortunata',
  debug_start_letter_note: 'Dopo un riavvio la ritrovi sul leggio.',
  debug_start_texts_title: 'L’app parla la tua lingua',
  debug_start_texts_note: '%{language}, e oggi è il %{date}.',
  debug_start_error_title: 'Quello che si rompe qui resta qui',
  debug_start_error_note: 'Tutto il resto continua a giocare.',
  debug_start_error_button: 'Rompila',
  debug_start_stores_title: 'Store',
  debug_start_stores_note: '%{count} store, pronto dopo %{time} ms',
  debug_start_stores_note_plural: '%{count} store, tutti pronti dopo %{time} ms',
};
