/**
 * Italian texts for the tracking dialogs, addressing the player informally. The prompt_agree and
 * prompt_deny keys belong to the dialog after a refusal, despite sharing their prefix with the one
 * before the question, which uses prompt_continue. The `%s` is replaced by the system version, and
 * the <b> pair encloses the name of the switch.
 */
export default {
  app_tracking_consent_prompt_title: 'iOS %s ha una domanda',
  app_tracking_consent_prompt_subtext: 'Riguarda il tracciamento, e decidi tu. Ecco a cosa serve:',
  app_tracking_consent_prompt_personalized_ads: 'Annunci adatti a te',
  app_tracking_consent_prompt_keep_free: 'Un gioco che resta gratis',
  app_tracking_consent_prompt_rewarded_video: 'Più video con premi',
  app_tracking_consent_prompt_continue: 'Continua',
  app_tracking_consent_postprompt_title: 'Annunci adatti a te?',
  app_tracking_consent_postprompt_message:
    'Attiva <b>Consenti tracciamento</b> nelle impostazioni. Grazie agli annunci Lorimo resta gratis, e puoi cambiare idea quando vuoi.',
  app_tracking_consent_prompt_agree: 'Apri impostazioni',
  app_tracking_consent_prompt_deny: 'No, grazie',
  fake_app_tracking_consent_prompt_title: 'Una prova della domanda sul tracciamento',
  fake_app_tracking_consent_prompt_subtitle: 'Per sviluppatori: la risposta viene contata e non cambia nulla.',
  fake_app_tracking_consent_prompt_allow: 'Consenti',
  fake_app_tracking_consent_prompt_block: 'Non consentire',
};
