export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Sua conta está sendo excluída',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'Você pediu, e isso leva alguns dias. Até lá, não dá para entrar.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Fale com a gente',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Sua conta está em pausa',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'Seus dados estão bloqueados, então você não pode jogar por enquanto. Podemos contar mais.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Fale com a gente',
};
