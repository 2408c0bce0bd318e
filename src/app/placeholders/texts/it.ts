export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Stiamo eliminando il tuo account',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'L’hai chiesto tu, e ci vuole qualche giorno. Nel frattempo non puoi accedere.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Scrivici',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Il tuo account è in pausa',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'I tuoi dati sono bloccati, quindi per ora non puoi giocare. Possiamo dirti di più.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Scrivici',
  player_safety_dialog_account_banned_title: 'Il tuo account è chiuso',
  player_safety_dialog_account_banned_message:
    'Ha violato le regole del gioco. Le trovi nei nostri <a>termini di servizio</a>.',
  player_safety_dialog_account_banned_cta_primary: 'Capito',
};
