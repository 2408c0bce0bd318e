export default {
  dialog_ok: 'Vale',
  dialog_cancel: 'Cancelar',
  dialog_yes: 'Sí',
  dialog_no_thanks: 'No, gracias',
  dialog_error: '¡Vaya!',
  dialog_continue: 'Continuar',
  dialog_generic_message: 'Algo se ha caído del tablero. Vuelve a intentarlo en un momento.',

  create_game_dialog_badge_new: 'NUEVO',
  news_count: 'Una novedad',
  news_count_plural: '%{count} novedades',
  loading_page_default_message: 'Mezclando las fichas…',
  loading_spinner: 'Un momento…',
  no_connection_toaster_message: 'Estás sin conexión',
  lrm2_offline_screen_view_controller_message:
    'Otto no encuentra la red. En cuanto vuelvas a tener conexión, todo volverá a estar aquí.',

  page_error_title: 'Esta página no se ha cargado',
  page_error_message: 'Otto ha buscado por todas partes. Comprueba tu conexión e inténtalo de nuevo.',
  page_error_retry: 'Reintentar',
  page_error_back: 'Volver',
  page_broken_title: 'Algo se ha caído del tablero',
  page_broken_message: 'Otto ya lo ha recogido. Inténtalo de nuevo y esta página se colocará otra vez.',

  header_back: 'Atrás',
  header_settings: 'Ajustes',
  dialog_close: 'Cerrar',
  search_clear: 'Borrar',
  overlay_ftue_great: '¡Genial!',
  overlay_previous_page: 'Página anterior',
  overlay_next_page: 'Página siguiente',
  progress_of_goal: '%1$s de %2$s',
};
