export default {
  minigame_events_pn_event_ending_title: '%s se termine bientôt',
  minigame_events_pn_event_ending_body: 'Il reste des coffres à gagner avec vos %s.',
  minigame_events_pn_event_reengage_title: '%s vous attend',
  minigame_events_pn_event_reengage_body: '« %s » cache encore des trésors. Quelle lettre sera la prochaine ?',
  minigame_events_pn_collections_ending_title: 'La collection « %s » ferme bientôt',
  minigame_events_pn_collections_ending_body: 'Vos %s peuvent encore vous rapporter des pièces pour elle.',
};
