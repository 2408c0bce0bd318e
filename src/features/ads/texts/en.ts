/** Films for rewards, the banner and the offerwall. */
export default {
  w2e_ccpa_opt_out_title: 'No films for now',
  w2e_ccpa_opt_out_subtitle:
    'Films need ads, and you’ve asked us not to share your data for them. You can change that in the settings.',
  w2e_video_error_title: 'No film right now',
  w2e_video_error_message: 'There’s none to be had at the moment. Try again in a little while.',
  w2e_solo_error_title: 'No film right now',
  w2e_solo_error_message: 'There’s none to be had at the moment. You can go on without one.',
  w2e_reward_error_title: 'The coins are late',
  w2e_reward_config_error_message:
    'We can’t tell yet how many coins the next film brings. Try again in a little while.',
  w2e_reward_claim_error_message: 'They’re yours all the same, and come with your next film.',
  w2e_no_reward_title: 'No reward this time',
  w2e_no_reward_message: 'It comes at the end of the film.',
  w2e_reward_title: 'Thanks for watching!',
  w2e_feature_carousel_title: 'Coins for a film',
  w2e_feature_carousel_description: 'Watch to the end and get %d coins.',
  w2e_feature_carousel_watch_button: 'Watch',
  banner_ad_remove: 'Remove ads',
};
