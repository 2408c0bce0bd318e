export default {
  minigame_events_pn_event_ending_title: '%s termina em breve',
  minigame_events_pn_event_ending_body: 'Venha usar suas %s: ainda há baús para ganhar.',
  minigame_events_pn_event_reengage_title: '%s espera por você',
  minigame_events_pn_event_reengage_body: 'Ainda há muito escondido em “%s”. Qual peça será a próxima?',
  minigame_events_pn_collections_ending_title: 'A coleção “%s” fecha em breve',
  minigame_events_pn_collections_ending_body: 'Suas %s ainda podem render moedas para ela.',
  minigame_events_kind_word_hunt: 'Caça às palavras',
  minigame_events_kind_memory_match: 'Pares',
};
