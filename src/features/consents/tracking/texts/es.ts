/**
 * Spanish texts for the tracking dialogs, addressing the player as "tú". The keys have to match
 * those in the other languages, since the dialogs ask for them by name. Keep the `%s`, which
 * receives the system version, and the <b> pair around the name of the switch that the player is
 * told to turn on.
 */
export default {
  app_tracking_consent_prompt_title: 'iOS %s tiene una pregunta',
  app_tracking_consent_prompt_subtext: 'Es sobre el rastreo, y decides tú. Para esto sirve:',
  app_tracking_consent_prompt_personalized_ads: 'Anuncios que van contigo',
  app_tracking_consent_prompt_keep_free: 'Un juego que sigue siendo gratis',
  app_tracking_consent_prompt_rewarded_video: 'Más vídeos con recompensa',
  app_tracking_consent_prompt_continue: 'Continuar',
  app_tracking_consent_postprompt_title: '¿Anuncios que van contigo?',
  app_tracking_consent_postprompt_message:
    'Activa <b>Permitir rastreo</b> en los ajustes. Los anuncios mantienen Lorimo gratis, y allí puedes cambiar de idea cuando quieras.',
  app_tracking_consent_prompt_agree: 'Abrir ajustes',
  app_tracking_consent_prompt_deny: 'No, gracias',
  fake_app_tracking_consent_prompt_title: 'Una prueba de la pregunta sobre el rastreo',
  fake_app_tracking_consent_prompt_subtitle: 'Para desarrolladores: la respuesta se cuenta y no cambia nada.',
  fake_app_tracking_consent_prompt_allow: 'Permitir',
  fake_app_tracking_consent_prompt_block: 'No permitir',
};
