/**
 * Spanish texts for the load error with its buttons, and the close button's label.
 */
export default {
  web_page_error_title: 'Esta página no se ha cargado',
  web_page_error_message: 'Otto ha buscado por todas partes. Comprueba tu conexión e inténtalo de nuevo.',
  web_page_error_retry: 'Reintentar',
  web_page_error_back: 'Volver',
  web_page_close: 'Cerrar',
};
