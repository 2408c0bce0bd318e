export default {
  edit_language_settings_title: 'Idiomas',
  settings_header: 'Ajustes',
  rn_lrm2_language_settings_view_controller_select_language_title: '¿En qué idiomas juegas?',
  rn_lrm2_language_settings_secondary_language_message:
    'Elige todos los idiomas en los que quieras jugar. Las partidas nuevas empiezan en el principal.',
  rn_lrm2_language_settings_default_button_text: 'Principal',
  rn_lrm2_language_settings_set_default_button_text: 'Hacer principal',
  rn_lrm2_language_settings_must_have_one_default_language: 'Necesitas un idioma para jugar. Elige antes otro.',
  edit_language_settings_discard_changes_dialog_title: 'Ningún idioma elegido',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'Necesitas al menos un idioma para jugar. ¿Volver a los que tenías?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Sí, por favor',
  edit_language_settings_discard_changes_dialog_no_thanks: 'No, gracias',
  lrm2_locale_manager_ftue_title: 'Tu idioma: %s',
  lrm2_locale_manager_ftue_message: '¿Hablas otros idiomas? Elígelos y te encontrarán más jugadores.',
  lrm2_locale_manager_ftue_yes_button: 'Guardar',
};
