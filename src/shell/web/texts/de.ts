/**
 * German texts for a web page that fails to load, and the close label.
 */
export default {
  web_page_error_title: 'Diese Seite lädt nicht',
  web_page_error_message: 'Otto hat überall gesucht. Prüfe deine Verbindung und versuche es noch einmal.',
  web_page_error_retry: 'Noch einmal',
  web_page_error_back: 'Zurück',
  web_page_close: 'Schließen',
};
