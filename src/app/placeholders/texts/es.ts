export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Tu cuenta se está eliminando',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'Lo has pedido tú, y tarda unos días. Mientras tanto no puedes iniciar sesión.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Escríbenos',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Tu cuenta está en pausa',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'Tus datos están bloqueados y por ahora no puedes jugar. Podemos contarte más.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Escríbenos',
};
