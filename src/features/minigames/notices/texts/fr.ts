/**
 * French wording of the event notices, under the same keys as the English one. Titles and bodies
 * take one %s each; the two kinds of game are plain names without any.
 */
export default {
  minigame_events_pn_event_ending_title: '%s se termine bientôt',
  minigame_events_pn_event_ending_body: 'Il reste des coffres à gagner avec tes %s.',
  minigame_events_pn_event_reengage_title: '%s t’attend',
  minigame_events_pn_event_reengage_body: '« %s » cache encore des trésors. Quelle lettre sera la prochaine ?',
  minigame_events_pn_collections_ending_title: 'La collection « %s » ferme bientôt',
  minigame_events_pn_collections_ending_body: 'Tes %s peuvent encore te rapporter des pièces pour elle.',
  minigame_events_kind_word_hunt: 'Chasse aux mots',
  minigame_events_kind_memory_match: 'Paires',
};
