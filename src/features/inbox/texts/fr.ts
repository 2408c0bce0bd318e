/**
 * French wording of the inbox, keyed like the other languages; its typographic apostrophes keep
 * the single-quoted strings from ending early.
 */
export default {
  inbox_title: 'Courrier',
  inbox_tab_featured: 'À la une',
  inbox_tab_messages: 'Messages',
  inbox_today: 'Aujourd’hui',
  inbox_cta_claim: 'Récupérer',
  inbox_cta_play: 'Jouer',
  inbox_cta_view: 'Voir',
  inbox_expiry_prefix_default: 'Se termine dans',
  inbox_last_minute: 'moins d’une minute',
  inbox_empty_title: 'Pas de courrier aujourd’hui',
  inbox_empty_subtitle: 'Otto a tout distribué. Reviens vite !',
};
