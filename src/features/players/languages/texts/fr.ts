export default {
  edit_language_settings_title: 'Langues',
  settings_header: 'Réglages',
  rn_lrm2_language_settings_view_controller_select_language_title: 'Dans quelles langues joues-tu ?',
  rn_lrm2_language_settings_secondary_language_message:
    'Choisis toutes les langues dans lesquelles tu veux jouer. Les nouvelles parties commencent dans ta langue principale.',
  rn_lrm2_language_settings_default_button_text: 'Principale',
  rn_lrm2_language_settings_set_default_button_text: 'Rendre principale',
  rn_lrm2_language_settings_must_have_one_default_language:
    'Il te faut une langue pour jouer. Choisis-en d’abord une autre.',
  edit_language_settings_discard_changes_dialog_title: 'Aucune langue choisie',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'Il te faut au moins une langue pour jouer. Reprendre celles que tu avais ?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Oui, merci',
  edit_language_settings_discard_changes_dialog_no_thanks: 'Non merci',
  lrm2_locale_manager_ftue_title: 'Ta langue : %s',
  lrm2_locale_manager_ftue_message: 'Parles-tu d’autres langues ? Choisis-les, et plus de joueurs te trouveront.',
  lrm2_locale_manager_ftue_yes_button: 'Enregistrer',
};
