/**
 * German wording of the inbox, under the same keys as the other languages, so a new key has to be
 * added to them too.
 */
export default {
  inbox_title: 'Postfach',
  inbox_tab_featured: 'Aktuell',
  inbox_tab_messages: 'Nachrichten',
  inbox_today: 'Heute',
  inbox_cta_claim: 'Abholen',
  inbox_cta_play: 'Spielen',
  inbox_cta_view: 'Ansehen',
  inbox_expiry_prefix_default: 'Noch',
  inbox_last_minute: 'weniger als eine Minute',
  inbox_empty_title: 'Heute keine Post',
  inbox_empty_subtitle: 'Otto hat alles zugestellt. Schau bald wieder vorbei!',
};
