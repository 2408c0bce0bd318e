/**
 * French texts for the tracking dialogs, addressing the player as "tu". As is usual in French, a
 * space stands before the colon and the question mark. The typographic apostrophes need no
 * escaping within the single quotes. The `%s` takes the system version, and the <b> pair sets off
 * the name of the switch in the settings.
 */
export default {
  app_tracking_consent_prompt_title: 'iOS %s a une question',
  app_tracking_consent_prompt_subtext: 'Elle concerne le suivi, et c’est toi qui décides. Voici à quoi il sert :',
  app_tracking_consent_prompt_personalized_ads: 'Des pubs qui te ressemblent',
  app_tracking_consent_prompt_keep_free: 'Un jeu qui reste gratuit',
  app_tracking_consent_prompt_rewarded_video: 'Plus de vidéos avec récompense',
  app_tracking_consent_prompt_continue: 'Continuer',
  app_tracking_consent_postprompt_title: 'Des pubs qui te ressemblent ?',
  app_tracking_consent_postprompt_message:
    'Active <b>Autoriser le suivi</b> dans les réglages. Les pubs gardent Lorimo gratuit, et tu peux y changer d’avis à tout moment.',
  app_tracking_consent_prompt_agree: 'Ouvrir les réglages',
  app_tracking_consent_prompt_deny: 'Non merci',
  fake_app_tracking_consent_prompt_title: 'Un essai de la question sur le suivi',
  fake_app_tracking_consent_prompt_subtitle: 'Pour les développeurs : la réponse est comptée et ne change rien.',
  fake_app_tracking_consent_prompt_allow: 'Autoriser',
  fake_app_tracking_consent_prompt_block: 'Ne pas autoriser',
};
