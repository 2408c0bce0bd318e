export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Hora de atualizar',
  season_pass_unsupported_version_update_available_dialog_message:
    'Esta temporada precisa da versão mais recente do app. Atualize e suas metas e recompensas voltam.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'As metas precisam da versão mais recente do app. Sua partida fica como está: atualize e continue.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Atualizar',
};
