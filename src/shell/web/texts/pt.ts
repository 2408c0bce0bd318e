/**
 * Portuguese label that `CloseButton` reads out through the key `web_page_close`.
 */
export default {
  web_page_close: 'Fechar',
};
