export default {
  dialog_ok: 'OK',
  dialog_cancel: 'Cancelar',
  dialog_yes: 'Sim',
  dialog_no_thanks: 'Não, valeu',
  dialog_error: 'Ops!',
  dialog_continue: 'Continuar',
  dialog_generic_message: 'Algo escorregou do tabuleiro. Tente de novo daqui a pouco.',

  create_game_dialog_badge_new: 'NOVO',
  news_count: 'Uma novidade',
  news_count_plural: '%{count} novidades',
  loading_page_default_message: 'Embaralhando as peças…',
  loading_spinner: 'Um momento…',
  no_connection_toaster_message: 'Você está offline',
  lrm2_offline_screen_view_controller_message:
    'O Otto não encontra a rede. Assim que você voltar a ficar online, tudo volta por aqui.',

  page_error_title: 'Esta página não carregou',
  page_error_message: 'O Otto procurou em todo lugar. Verifique sua conexão e tente de novo.',
  page_error_retry: 'Tentar de novo',
  page_error_back: 'Voltar',
  page_broken_title: 'Algo escorregou do tabuleiro',
  page_broken_message: 'O Otto já recolheu. Tente de novo e esta página será montada outra vez.',

  header_back: 'Voltar',
  header_settings: 'Configurações',
  dialog_close: 'Fechar',
  search_clear: 'Limpar',
  overlay_ftue_great: 'Ótimo',
  overlay_previous_page: 'Página anterior',
  overlay_next_page: 'Próxima página',
  progress_of_goal: '%1$s de %2$s',
};
