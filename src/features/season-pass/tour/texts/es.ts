export default {
  season_pass_nux_claim_reward: 'Ya está aquí tu primera recompensa. <b>¡Recógela!</b>',
  season_pass_nux_all_rewards: 'Todo esto te espera. <b>Cada nivel</b> tiene una recompensa.',
  season_pass_nux_go_on: 'Siguiente',
  season_pass_nux_vip_rewards: 'Con <b>VIP</b>, estas también son tuyas.',
};
