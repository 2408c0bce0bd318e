export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Zeit für ein Update',
  season_pass_unsupported_version_update_available_dialog_message:
    'Diese Saison braucht die neueste Version der App. Nach dem Update sind deine Ziele und Belohnungen wieder da.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Ziele brauchen die neueste Version der App. Deine Partie bleibt, wie sie ist: Hol dir das Update und spiel weiter.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Aktualisieren',
};
