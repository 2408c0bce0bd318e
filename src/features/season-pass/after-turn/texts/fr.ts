/**
 * French words for the banner's button; the tags around the highlighted part must stay paired.
 */
export default {
  season_pass_atux_cta_ads_free: 'Voir le <b>côté VIP</b>',
  season_pass_atux_cta_ads_eligible: 'Encore plus avec le <b>VIP</b>',
  season_pass_atux_cta_ads_free_rewards: 'Plus de récompenses avec le <b>VIP</b>',
  season_pass_atux_cta_ads_eligible_no_ads: 'Sans pub avec le <b>VIP</b>',
};
