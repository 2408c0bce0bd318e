/**
 * Italian texts shown when a page fails to load, plus the close label.
 */
export default {
  web_page_error_title: 'Questa pagina non si è caricata',
  web_page_error_message: 'Otto ha cercato dappertutto. Controlla la connessione e riprova.',
  web_page_error_retry: 'Riprova',
  web_page_error_back: 'Indietro',
  web_page_close: 'Chiudi',
};
