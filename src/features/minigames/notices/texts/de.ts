/**
 * German wording of the event notices, under the same keys as the English one. Each title and body
 * needs its single %s, which sprintf fills with a name or product.
 */
export default {
  minigame_events_pn_event_ending_title: '%s endet bald',
  minigame_events_pn_event_ending_body: 'Nutze deine %s: Es gibt noch Kisten zu gewinnen.',
  minigame_events_pn_event_reengage_title: '%s wartet auf dich',
  minigame_events_pn_event_reengage_body: 'Bei „%s“ ist noch mehr versteckt. Welcher Stein ist der nächste?',
  minigame_events_pn_collections_ending_title: 'Die Sammlung „%s“ schließt bald',
  minigame_events_pn_collections_ending_body: 'Mit deinen %s gewinnst du noch Münzen für sie.',
  minigame_events_kind_word_hunt: 'Wortjagd',
  minigame_events_kind_memory_match: 'Paare',
};
