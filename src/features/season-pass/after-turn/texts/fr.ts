export default {
  season_pass_atux_cta_ads_free: 'Voir le <b>côté VIP</b>',
  season_pass_atux_cta_ads_eligible: 'Encore plus avec le <b>VIP</b>',
};
