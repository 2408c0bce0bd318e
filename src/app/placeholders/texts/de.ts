export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Dein Konto wird gelöscht',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'Du hast darum gebeten, und es dauert ein paar Tage. Bis dahin kannst du dich nicht anmelden.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Schreib uns',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Dein Konto ruht',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'Deine Daten sind gesperrt, darum kannst du gerade nicht spielen. Wir sagen dir gern mehr.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Schreib uns',
};
