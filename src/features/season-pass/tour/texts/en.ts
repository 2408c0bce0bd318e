export default {
  season_pass_nux_claim_reward: 'Your first reward is here. <b>Claim it!</b>',
  season_pass_nux_all_rewards: 'All this is waiting for you. <b>Each level</b> has a reward.',
  season_pass_nux_go_on: 'Next',
  season_pass_nux_vip_rewards: 'With <b>VIP</b> these are yours too.',
};
