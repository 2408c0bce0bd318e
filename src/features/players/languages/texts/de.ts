export default {
  edit_language_settings_title: 'Sprachen',
  settings_header: 'Einstellungen',
  rn_lrm2_language_settings_view_controller_select_language_title: 'In welchen Sprachen spielst du?',
  rn_lrm2_language_settings_secondary_language_message:
    'Wähle alle Sprachen, in denen du spielen möchtest. Neue Spiele beginnen in deiner Standardsprache.',
  rn_lrm2_language_settings_default_button_text: 'Standard',
  rn_lrm2_language_settings_set_default_button_text: 'Als Standard',
  rn_lrm2_language_settings_must_have_one_default_language:
    'Eine Sprache brauchst du zum Spielen. Wähle erst eine andere dazu.',
  edit_language_settings_discard_changes_dialog_title: 'Keine Sprache gewählt',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'Du brauchst mindestens eine Sprache zum Spielen. Zurück zu denen, die du hattest?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Ja, bitte',
  edit_language_settings_discard_changes_dialog_no_thanks: 'Nein, danke',
  lrm2_locale_manager_ftue_title: 'Du spielst auf %s',
  lrm2_locale_manager_ftue_message: 'Sprichst du noch andere Sprachen? Wähle sie aus, und mehr Leute finden dich.',
  lrm2_locale_manager_ftue_yes_button: 'Speichern',
};
