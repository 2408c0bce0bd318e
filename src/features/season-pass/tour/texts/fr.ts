export default {
  season_pass_nux_claim_reward: 'Ta première récompense est là. <b>Récupère-la !</b>',
  season_pass_nux_all_rewards: 'Tout cela t’attend. <b>Chaque niveau</b> a une récompense.',
  season_pass_nux_go_on: 'Suivant',
  season_pass_nux_vip_rewards: 'Avec le <b>VIP</b>, celles-ci sont aussi à toi.',
};
