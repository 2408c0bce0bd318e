/**
 * English texts for the tracking dialogs. The three keys for personalized_ads, keep_free and
 * rewarded_video are put together from a prefix and kReasons at run time, so a search for the full
 * key does not lead to their use. Apostrophes are typographic, which lets them stand unescaped
 * inside the single quotes.
 */
export default {
  app_tracking_consent_prompt_title: 'iOS %s has a question',
  app_tracking_consent_prompt_subtext: 'It’s about tracking, and the answer is up to you. This is what it’s good for:',
  app_tracking_consent_prompt_personalized_ads: 'Ads that suit you',
  app_tracking_consent_prompt_keep_free: 'A game that stays free',
  app_tracking_consent_prompt_rewarded_video: 'More videos with rewards',
  app_tracking_consent_prompt_continue: 'Continue',
  app_tracking_consent_postprompt_title: 'Ads that suit you?',
  app_tracking_consent_postprompt_message:
    'Turn on <b>Allow tracking</b> in the settings. Ads keep Lorimo free, and you can change your mind there at any time.',
  app_tracking_consent_prompt_agree: 'Open settings',
  app_tracking_consent_prompt_deny: 'No, thanks',
  fake_app_tracking_consent_prompt_title: 'A trial of the question about tracking',
  fake_app_tracking_consent_prompt_subtitle: 'For developers: the answer is counted and changes nothing.',
  fake_app_tracking_consent_prompt_allow: 'Allow',
  fake_app_tracking_consent_prompt_block: 'Don’t allow',
};
