export default {
  season_pass_goods_of_level: 'Do nível %s',
  season_pass_goods_of_vip_level: 'Do nível %s, com VIP',
  season_pass_goods_show_level: 'Ver nível',
  season_pass_goods_owned: 'Uma lembrança de uma temporada',
};
