export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Toca actualizar',
  season_pass_unsupported_version_update_available_dialog_message:
    'Esta temporada necesita la última versión de la app. Actualízala y volverás a tener tus objetivos y recompensas.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Los objetivos necesitan la última versión de la app. Tu partida se queda como está: actualiza y sigue jugando.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Actualizar',
};
