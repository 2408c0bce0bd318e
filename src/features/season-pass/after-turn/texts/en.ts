/**
 * English words for the banner's button, under the keys that `AfterTurnOffer` picks from.
 */
export default {
  season_pass_atux_cta_ads_free: 'See the <b>VIP side</b>',
  season_pass_atux_cta_ads_eligible: 'Get more with <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'More rewards with <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'No ads with <b>VIP</b>',
};
