export default {
  web_page_error_title: 'Esta página não carregou',
  web_page_error_message: 'O Otto procurou em todo lugar. Verifique sua conexão e tente de novo.',
  web_page_error_retry: 'Tentar de novo',
  web_page_error_back: 'Voltar',
  web_page_close: 'Fechar',
};
