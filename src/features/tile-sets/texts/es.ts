export default {
  tile_default_name: 'Clásico',
  tile_rarity_common: 'Común',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'De lujo',
  tile_rarity_default: 'Clásico',
  tile_basic_title: 'Estilo de fichas',
  tile_premium_title: 'Estilo de fichas premium',
  tile_deluxe_title: 'Estilo de fichas de lujo',
  tile_featured_title: 'Estilo de fichas temporal',
  mystery_box_tooltip_description_tileset: '%1$s: con la suficiente, las fichas «%2$s» son tuyas.',
  tile_letter_default_letter: 'A',
};
