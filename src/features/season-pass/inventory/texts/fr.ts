export default {
  season_pass_goods_of_level: 'Du niveau %s',
  season_pass_goods_of_vip_level: 'Du niveau %s, avec le VIP',
  season_pass_goods_show_level: 'Voir le niveau',
  season_pass_goods_owned: 'Un souvenir d’une saison',
};
