export default {
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Gratuit',
};
