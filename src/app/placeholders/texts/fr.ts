export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Ton compte est en cours de suppression',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'Tu l’as demandé, et cela prend quelques jours. D’ici là, tu ne peux pas te connecter.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Écris-nous',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Ton compte est en pause',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'Tes données sont bloquées : tu ne peux pas jouer pour l’instant. Nous pouvons t’en dire plus.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Écris-nous',
};
