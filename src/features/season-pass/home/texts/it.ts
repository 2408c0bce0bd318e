export default {
  season_pass_unsupported_version_update_available_dialog_title: 'È ora di aggiornare',
  season_pass_unsupported_version_update_available_dialog_message:
    'Questa stagione richiede l’ultima versione dell’app. Aggiornala e ritroverai obiettivi e ricompense.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Gli obiettivi richiedono l’ultima versione dell’app. La tua partita resta com’è: aggiorna e continua.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Aggiorna',
};
