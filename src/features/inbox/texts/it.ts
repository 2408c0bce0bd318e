/**
 * Italian wording of the inbox, keyed like the other languages, so a key removed here has to go
 * there as well.
 */
export default {
  inbox_title: 'Posta',
  inbox_tab_featured: 'In evidenza',
  inbox_tab_messages: 'Messaggi',
  inbox_today: 'Oggi',
  inbox_cta_claim: 'Riscuoti',
  inbox_cta_play: 'Gioca',
  inbox_cta_view: 'Guarda',
  inbox_expiry_prefix_default: 'Finisce tra',
  inbox_last_minute: 'meno di un minuto',
  inbox_empty_title: 'Oggi niente posta',
  inbox_empty_subtitle: 'Otto ha consegnato tutto. Torna presto!',
};
