export default {
  season_pass_goods_of_level: 'Aus Level %s',
  season_pass_goods_of_vip_level: 'Aus Level %s, mit VIP',
  season_pass_goods_show_level: 'Level zeigen',
  season_pass_goods_owned: 'Ein Andenken an eine Saison',
};
