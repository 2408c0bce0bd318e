/**
 * Spanish texts of the start page by key; both forms of the stores note keep the placeholders
 * count and time, while “listo” becomes “listos” for more than one store.
 */
export default {
  debug_start_letter_title: 'Tu letra de la suerte',
  debug_start_letter_note: 'Te espera en el atril aunque reinicies la app.',
  debug_start_texts_title: 'La app habla tu idioma',
  debug_start_texts_note: '%{language}, y hoy es %{date}.',
  debug_start_error_title: 'Lo que se rompe aquí, aquí se queda',
  debug_start_error_note: 'Todo lo demás sigue en juego.',
  debug_start_error_button: 'Romperlo',
  debug_start_stores_title: 'Stores',
  debug_start_stores_note: '%{count} store, listo en %{time} ms',
  debug_start_stores_note_plural: '%{count} stores, listos en %{time} ms',
};
