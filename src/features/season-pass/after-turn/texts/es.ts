/**
 * Spanish words for the banner's button; the keys must match those in `AfterTurnOffer`.
 */
export default {
  season_pass_atux_cta_ads_free: 'Mira el <b>lado VIP</b>',
  season_pass_atux_cta_ads_eligible: 'Consigue más con <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'Más recompensas con <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'Sin anuncios con <b>VIP</b>',
};
