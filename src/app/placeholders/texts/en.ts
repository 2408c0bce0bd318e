export default {
  compliance_feature_blocking_pending_deletion_dialog_title: 'Your account is being deleted',
  compliance_feature_blocking_pending_deletion_dialog_message:
    'You asked for it, and it takes a few days. Until it’s done you can’t sign in.',
  compliance_feature_blocking_pending_deletion_dialog_button_check_status: 'Talk to us',
  compliance_feature_blocking_gdpr_suspended_dialog_title: 'Your account is paused',
  compliance_feature_blocking_gdpr_suspended_dialog_message:
    'Your data is on hold, so you can’t play for now. We can tell you more.',
  compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs: 'Talk to us',
};
