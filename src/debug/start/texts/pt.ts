/**
 * Portuguese texts of the start page by key; word order is free, but each placeholder keeps its
 * name, as StoreList passes count and time by name for both stores notes.
 */
export default {
  debug_start_letter_title: 'Sua letra da sorte',
  debug_start_letter_note: 'Ela espera no seu suporte mesmo depois de reiniciar.',
  debug_start_texts_title: 'O app fala a sua língua',
  debug_start_texts_note: '%{language}, e hoje é %{date}.',
  debug_start_error_title: 'O que quebra aqui fica aqui',
  debug_start_error_note: 'Todo o resto continua em jogo.',
  debug_start_error_button: 'Quebrar',
  debug_start_stores_title: 'Stores',
  debug_start_stores_note: '%{count} store, pronto em %{time} ms',
  debug_start_stores_note_plural: '%{count} stores, todos prontos em %{time} ms',
};
