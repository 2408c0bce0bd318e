/**
 * Spanish wording of the inbox, with the same keys as the other languages; only the values may
 * differ from theirs.
 */
export default {
  inbox_title: 'Buzón',
  inbox_tab_featured: 'Destacados',
  inbox_tab_messages: 'Mensajes',
  inbox_today: 'Hoy',
  inbox_cta_claim: 'Recoger',
  inbox_cta_play: 'Jugar',
  inbox_cta_view: 'Ver',
  inbox_expiry_prefix_default: 'Termina en',
  inbox_last_minute: 'menos de un minuto',
  inbox_empty_title: 'Hoy no hay correo',
  inbox_empty_subtitle: 'Otto lo ha entregado todo. ¡Vuelve pronto!',
};
