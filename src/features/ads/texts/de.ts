export default {
  w2e_ccpa_opt_out_title: 'Vorerst keine Videos',
  w2e_ccpa_opt_out_subtitle:
    'Videos leben von Werbung, und du möchtest deine Daten dafür nicht teilen. Das kannst du in den Einstellungen ändern.',
  w2e_video_error_title: 'Gerade kein Video da',
  w2e_video_error_message: 'Im Moment gibt es keins. Versuch es in einer Weile noch einmal.',
  w2e_solo_error_title: 'Gerade kein Video da',
  w2e_solo_error_message: 'Im Moment gibt es keins. Du kannst auch ohne weitermachen.',
  w2e_reward_error_title: 'Die Münzen sind spät dran',
  w2e_reward_config_error_message:
    'Noch ist offen, wie viele Münzen das nächste Video bringt. Versuch es in einer Weile noch einmal.',
  w2e_reward_claim_error_message: 'Sie gehören dir trotzdem und kommen mit deinem nächsten Video.',
  w2e_no_reward_title: 'Diesmal keine Belohnung',
  w2e_no_reward_message: 'Die gibt es am Ende des Videos.',
  w2e_reward_title: 'Danke fürs Ansehen!',
  w2e_feature_carousel_title: 'Münzen für ein Video',
  w2e_feature_carousel_description: 'Sieh es bis zum Ende an und hol dir %d Münzen.',
  w2e_feature_carousel_watch_button: 'Ansehen',
  banner_ad_remove: 'Werbung entfernen',
};
