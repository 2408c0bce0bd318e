export default {
  season_pass_nux_claim_reward: 'Deine erste Belohnung ist da. <b>Hol sie dir!</b>',
  season_pass_nux_all_rewards: 'All das wartet auf dich. <b>Jedes Level</b> hat eine Belohnung.',
  season_pass_nux_go_on: 'Weiter',
  season_pass_nux_vip_rewards: 'Mit <b>VIP</b> gehören dir auch diese.',
};
