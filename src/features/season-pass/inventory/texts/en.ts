export default {
  season_pass_goods_of_level: 'From level %s',
  season_pass_goods_of_vip_level: 'From level %s, with VIP',
  season_pass_goods_show_level: 'Show level',
  season_pass_goods_owned: 'A keepsake of a season',
};
