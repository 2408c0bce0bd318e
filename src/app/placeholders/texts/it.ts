export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Stiamo eliminando il tuo account',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'L’hai chiesto tu, e ci vuole qualche giorno. Nel frattempo non puoi accedere.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Scrivici',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Il tuo account è in pausa',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'I tuoi dati sono bloccati, quindi per ora non puoi giocare. Possiamo dirti di più.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Scrivici',
};
