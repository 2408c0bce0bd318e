export default {
  edit_language_settings_title: 'Lingue',
  settings_header: 'Impostazioni',
  rn_lrm2_language_settings_view_controller_select_language_title: 'In quali lingue giochi?',
  rn_lrm2_language_settings_secondary_language_message:
    'Scegli tutte le lingue in cui vuoi giocare. Le nuove partite iniziano in quella principale.',
  rn_lrm2_language_settings_default_button_text: 'Principale',
  rn_lrm2_language_settings_set_default_button_text: 'Rendi principale',
  rn_lrm2_language_settings_must_have_one_default_language: 'Per giocare ti serve una lingua. Prima scegline un’altra.',
  edit_language_settings_discard_changes_dialog_title: 'Nessuna lingua scelta',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'Per giocare ti serve almeno una lingua. Tornare a quelle che avevi?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Sì, grazie',
  edit_language_settings_discard_changes_dialog_no_thanks: 'No, grazie',
  lrm2_locale_manager_ftue_title: 'La tua lingua: %s',
  lrm2_locale_manager_ftue_message: 'Parli altre lingue? Sceglile e ti troveranno più giocatori.',
  lrm2_locale_manager_ftue_yes_button: 'Salva',
};
