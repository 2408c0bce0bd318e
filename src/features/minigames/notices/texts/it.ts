export default {
  minigame_events_pn_event_ending_title: '%s finisce presto',
  minigame_events_pn_event_ending_body: 'Vieni a usare le tue %s: ci sono ancora forzieri da vincere.',
  minigame_events_pn_event_reengage_title: '%s ti aspetta',
  minigame_events_pn_event_reengage_body: 'C’è ancora tanto nascosto in «%s». Quale tessera sarà la prossima?',
  minigame_events_pn_collections_ending_title: 'La collezione «%s» chiude presto',
  minigame_events_pn_collections_ending_body: 'Le tue %s possono ancora farti vincere le sue monete.',
  minigame_events_kind_word_hunt: 'Caccia alle parole',
  minigame_events_kind_memory_match: 'Coppie',
};
