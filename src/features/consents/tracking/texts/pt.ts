/**
 * Portuguese texts for the tracking dialogs, addressing the player as "você". The title puts an
 * article before iOS, so `%s` stands in the middle of the sentence and receives only the version.
 * The keys that begin with fake_ belong to the developers' imitation of the question; the others
 * are for the two explaining dialogs.
 */
export default {
  app_tracking_consent_prompt_title: 'O iOS %s tem uma pergunta',
  app_tracking_consent_prompt_subtext: 'É sobre rastreamento, e quem decide é você. Ele serve para isto:',
  app_tracking_consent_prompt_personalized_ads: 'Anúncios que combinam com você',
  app_tracking_consent_prompt_keep_free: 'Um jogo que continua grátis',
  app_tracking_consent_prompt_rewarded_video: 'Mais vídeos com recompensa',
  app_tracking_consent_prompt_continue: 'Continuar',
  app_tracking_consent_postprompt_title: 'Anúncios que combinam com você?',
  app_tracking_consent_postprompt_message:
    'Ative <b>Permitir rastreamento</b> nos ajustes. Os anúncios mantêm o Lorimo grátis, e lá você pode mudar de ideia quando quiser.',
  app_tracking_consent_prompt_agree: 'Abrir ajustes',
  app_tracking_consent_prompt_deny: 'Não, valeu',
  fake_app_tracking_consent_prompt_title: 'Um teste da pergunta sobre rastreamento',
  fake_app_tracking_consent_prompt_subtitle: 'Para desenvolvedores: a resposta é contada e não muda nada.',
  fake_app_tracking_consent_prompt_allow: 'Permitir',
  fake_app_tracking_consent_prompt_block: 'Não permitir',
};
