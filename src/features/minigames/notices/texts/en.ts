/** Notices to players who are away from an event. */
export default {
  minigame_events_pn_event_ending_title: '%s ends soon',
  minigame_events_pn_event_ending_body: 'Come and use your %s: there are still boxes to win.',
  minigame_events_pn_event_reengage_title: '%s is waiting for you',
  minigame_events_pn_event_reengage_body: 'There is more hidden in %s. Which tile comes next?',
  minigame_events_pn_collections_ending_title: 'The collection “%s” closes soon',
  minigame_events_pn_collections_ending_body: 'Your %s can still win you coins for it.',
  minigame_events_kind_word_hunt: 'Word hunt',
  minigame_events_kind_memory_match: 'Pairs',
};
