/**
 * French texts for the failed page, its two buttons and the close label.
 */
export default {
  web_page_error_title: 'Cette page ne s’est pas chargée',
  web_page_error_message: 'Otto a cherché partout. Vérifie ta connexion et réessaie.',
  web_page_error_retry: 'Réessayer',
  web_page_error_back: 'Retour',
  web_page_close: 'Fermer',
};
