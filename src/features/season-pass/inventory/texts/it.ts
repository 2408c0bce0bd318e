export default {
  season_pass_goods_of_level: 'Dal livello %s',
  season_pass_goods_of_vip_level: 'Dal livello %s, con VIP',
  season_pass_goods_show_level: 'Mostra livello',
  season_pass_goods_owned: 'Un ricordo di una stagione',
};
