export default {
  season_pass_nux_claim_reward: 'Sua primeira recompensa chegou. <b>Pegue!</b>',
  season_pass_nux_all_rewards: 'Tudo isto espera por você. <b>Cada nível</b> tem uma recompensa.',
  season_pass_nux_go_on: 'Avançar',
  season_pass_nux_vip_rewards: 'Com o <b>VIP</b>, estas também são suas.',
};
