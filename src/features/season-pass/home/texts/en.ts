export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Time for an update',
  season_pass_unsupported_version_update_available_dialog_message:
    'This season needs the latest version of the app. Update it, and your goals and rewards are there again.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Goals need the latest version of the app. Your game stays as it is: update, then carry on.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Update',
};
