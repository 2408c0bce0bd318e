export default {
  edit_language_settings_title: 'Languages',
  settings_header: 'Settings',
  rn_lrm2_language_settings_view_controller_select_language_title: 'Which languages do you play in?',
  rn_lrm2_language_settings_secondary_language_message:
    'Choose every language you’d like to play in. New games begin in your main one.',
  rn_lrm2_language_settings_default_button_text: 'Main',
  rn_lrm2_language_settings_set_default_button_text: 'Make main',
  rn_lrm2_language_settings_must_have_one_default_language:
    'You need one language to play in. Choose another one first.',
  edit_language_settings_discard_changes_dialog_title: 'No language chosen',
  edit_language_settings_discard_changes_dialog_required_language_message:
    'You need at least one language to play in. Go back to those you had?',
  edit_language_settings_discard_changes_dialog_yes_please: 'Yes, please',
  edit_language_settings_discard_changes_dialog_no_thanks: 'No, thanks',
  lrm2_locale_manager_ftue_title: 'You play in %s',
  lrm2_locale_manager_ftue_message: 'Do you speak other languages too? Choose them, and more players will find you.',
  lrm2_locale_manager_ftue_yes_button: 'Save',
};
