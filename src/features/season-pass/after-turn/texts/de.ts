/**
 * German words for the banner's button; `<b>` marks the part to be highlighted.
 */
export default {
  season_pass_atux_cta_ads_free: 'Zur <b>VIP-Seite</b>',
  season_pass_atux_cta_ads_eligible: 'Mehr bekommen mit <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'Mehr Belohnungen mit <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'Ohne Werbung mit <b>VIP</b>',
};
