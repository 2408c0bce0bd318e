export default {
  dialog_ok: 'OK',
  dialog_cancel: 'Abbrechen',
  dialog_yes: 'Ja',
  dialog_no_thanks: 'Nein, danke',
  dialog_error: 'Hoppla!',
  dialog_continue: 'Weiter',
  dialog_generic_message: 'Da ist etwas vom Brett gerutscht. Versuch es gleich noch einmal.',

  create_game_dialog_badge_new: 'NEU',
  news_count: 'Eine Neuigkeit',
  news_count_plural: '%{count} Neuigkeiten',
  loading_page_default_message: 'Die Steine werden gemischt …',
  loading_spinner: 'Einen Moment…',
  no_connection_toaster_message: 'Du bist offline',
  lrm2_offline_screen_view_controller_message:
    'Otto findet kein Netz. Sobald du wieder online bist, ist auch hier alles wieder da.',

  page_error_title: 'Diese Seite lädt nicht',
  page_error_message: 'Otto hat überall gesucht. Prüfe deine Verbindung und versuche es noch einmal.',
  page_error_retry: 'Noch einmal',
  page_error_back: 'Zurück',
  page_broken_title: 'Da ist etwas vom Brett gerutscht',
  page_broken_message: 'Otto hat es aufgehoben. Versuch es noch einmal, dann wird diese Seite neu ausgelegt.',

  header_back: 'Zurück',
  header_settings: 'Einstellungen',
  dialog_close: 'Schließen',
  search_clear: 'Löschen',
  overlay_ftue_great: 'Prima',
  overlay_previous_page: 'Vorherige Seite',
  overlay_next_page: 'Nächste Seite',
  progress_of_goal: '%1$s von %2$s',
};
