export default {
  season_pass_nux_claim_reward: 'Il tuo primo premio è qui. <b>Prendilo!</b>',
  season_pass_nux_all_rewards: 'Tutto questo ti aspetta. <b>Ogni livello</b> ha un premio.',
  season_pass_nux_go_on: 'Avanti',
  season_pass_nux_vip_rewards: 'Con il <b>VIP</b> anche questi sono tuoi.',
};
