/**
 * Portuguese wording of the inbox, under the keys that the other languages share; translate the
 * values and leave the keys alone.
 */
export default {
  inbox_title: 'Correio',
  inbox_tab_featured: 'Destaques',
  inbox_tab_messages: 'Mensagens',
  inbox_today: 'Hoje',
  inbox_cta_claim: 'Resgatar',
  inbox_cta_play: 'Jogar',
  inbox_cta_view: 'Ver',
  inbox_expiry_prefix_default: 'Termina em',
  inbox_last_minute: 'menos de um minuto',
  inbox_empty_title: 'Nenhuma carta hoje',
  inbox_empty_subtitle: 'O Otto já entregou tudo. Volte logo!',
};
