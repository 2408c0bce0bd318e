export default {
  dialog_ok: 'OK',
  dialog_cancel: 'Annulla',
  dialog_yes: 'Sì',
  dialog_no_thanks: 'No, grazie',
  dialog_error: 'Ops!',
  dialog_continue: 'Continua',
  dialog_generic_message: 'Qualcosa è scivolato giù dal tabellone. Riprova tra un attimo.',

  create_game_dialog_badge_new: 'NUOVO',
  loading_page_default_message: 'Stiamo mescolando le tessere…',
  no_connection_toaster_message: 'Sei offline',
  lrm2_offline_screen_view_controller_message: 'Otto non trova la rete. Appena torni online, qui ritrovi tutto.',

  header_back: 'Indietro',
  header_settings: 'Impostazioni',
  dialog_close: 'Chiudi',
  search_clear: 'Cancella',
  overlay_ftue_great: 'Ottimo',
  overlay_previous_page: 'Pagina precedente',
  overlay_next_page: 'Pagina successiva',
  progress_of_goal: '%1$s su %2$s',
};
