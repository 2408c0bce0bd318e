/**
 * Portuguese words for the banner's button, with the same four keys as the other languages.
 */
export default {
  season_pass_atux_cta_ads_free: 'Veja o <b>lado VIP</b>',
  season_pass_atux_cta_ads_eligible: 'Ganhe mais com o <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'Mais recompensas com o <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'Sem anúncios com o <b>VIP</b>',
};
