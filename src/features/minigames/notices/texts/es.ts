/**
 * Spanish wording of the event notices, under the same keys as the English one. The %s may move
 * within a sentence, but each title and body keeps exactly one.
 */
export default {
  minigame_events_pn_event_ending_title: '%s termina pronto',
  minigame_events_pn_event_ending_body: 'Ven a usar tus %s: aún quedan cajas por ganar.',
  minigame_events_pn_event_reengage_title: '%s te espera',
  minigame_events_pn_event_reengage_body: 'Aún queda mucho escondido en «%s». ¿Qué ficha será la próxima?',
  minigame_events_pn_collections_ending_title: 'La colección «%s» cierra pronto',
  minigame_events_pn_collections_ending_body: 'Con tus %s aún puedes ganar monedas para ella.',
  minigame_events_kind_word_hunt: 'Caza de palabras',
  minigame_events_kind_memory_match: 'Parejas',
};
