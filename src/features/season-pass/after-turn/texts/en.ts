export default {
  season_pass_atux_cta_ads_free: 'See the <b>VIP side</b>',
  season_pass_atux_cta_ads_eligible: 'Get more with <b>VIP</b>',
};
