export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Une mise à jour t’attend',
  season_pass_unsupported_version_update_available_dialog_message:
    'Cette saison demande la dernière version de l’appli. Mets-la à jour pour retrouver tes objectifs et tes récompenses.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Les objectifs demandent la dernière version de l’appli. Ta partie ne bouge pas : mets à jour, puis continue.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Mettre à jour',
};
