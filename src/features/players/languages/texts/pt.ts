export default {
  edit_language_settings_title: 'Idiomas',
  settings_header: 'Configurações',
  rn_lrm2_language_settings_view_controller_select_language_title: 'Em quais idiomas você joga?',
  rn_lrm2_language_settings_secondary_language_message:
    'Escolha todos os idiomas em que quer jogar. As novas partidas começam no principal.',
  rn_lrm2_language_settings_default_button_text: 'Principal',
  rn_lrm2_language_settings_set_default_button_text: 'Tornar principal',
  rn_lrm2_language_settings_must_have_one_default_language:
    'Você precisa de um idioma para jogar. Escolha outro antes.',
  edit_language_settings_discard_changes_dialog_title: 'Nenhum idioma escolhido',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'Você precisa de pelo menos um idioma para jogar. Voltar aos que você tinha?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Sim, por favor',
  edit_language_settings_discard_changes_dialog_no_thanks: 'Não, valeu',
  lrm2_locale_manager_ftue_title: 'Seu idioma: %s',
  lrm2_locale_manager_ftue_message: 'Fala outros idiomas? Escolha-os, e mais jogadores vão encontrar você.',
  lrm2_locale_manager_ftue_yes_button: 'Salvar',
};
