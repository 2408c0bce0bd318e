/**
 * Italian words for the banner's button, two for players without ads and two for others.
 */
export default {
  season_pass_atux_cta_ads_free: 'Scopri il <b>lato VIP</b>',
  season_pass_atux_cta_ads_eligible: 'Ottieni di più con <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'Più premi con <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'Niente pubblicità con <b>VIP</b>',
};
