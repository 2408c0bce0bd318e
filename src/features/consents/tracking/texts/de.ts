/**
 * German texts for the tracking dialogs, under the keys that trackingDialogs passes to loc. The
 * `%s` in the first title is filled with the system version by sprintf and has to stay. The <b>
 * marks the name of the switch to turn on, and the message goes through HighlightText. Players are
 * addressed with the informal "du".
 */
export default {
  app_tracking_consent_prompt_title: 'iOS %s hat eine Frage',
  app_tracking_consent_prompt_subtext: 'Es geht ums Tracking, und du entscheidest. Dafür ist es gut:',
  app_tracking_consent_prompt_personalized_ads: 'Werbung, die zu dir passt',
  app_tracking_consent_prompt_keep_free: 'Ein Spiel, das gratis bleibt',
  app_tracking_consent_prompt_rewarded_video: 'Mehr Videos mit Belohnung',
  app_tracking_consent_prompt_continue: 'Weiter',
  app_tracking_consent_postprompt_title: 'Werbung, die zu dir passt?',
  app_tracking_consent_postprompt_message:
    'Schalte in den Einstellungen <b>Tracking erlauben</b> ein. Werbung hält Lorimo gratis, und du kannst es dort jederzeit ändern.',
  app_tracking_consent_prompt_agree: 'Einstellungen öffnen',
  app_tracking_consent_prompt_deny: 'Nein, danke',
  fake_app_tracking_consent_prompt_title: 'Eine Probe der Frage nach dem Tracking',
  fake_app_tracking_consent_prompt_subtitle: 'Für Entwickler: Die Antwort wird gezählt und ändert nichts.',
  fake_app_tracking_consent_prompt_allow: 'Erlauben',
  fake_app_tracking_consent_prompt_block: 'Nicht erlauben',
};
