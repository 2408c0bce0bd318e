export default {
  season_pass_goods_of_level: 'Del nivel %s',
  season_pass_goods_of_vip_level: 'Del nivel %s, con VIP',
  season_pass_goods_show_level: 'Ver nivel',
  season_pass_goods_owned: 'Un recuerdo de una temporada',
};
