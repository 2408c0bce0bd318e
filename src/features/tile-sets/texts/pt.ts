export default {
  tile_default_name: 'Clássico',
  tile_rarity_common: 'Comum',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'Luxo',
  tile_rarity_default: 'Clássico',
  tile_basic_title: 'Estilo de peças',
  tile_premium_title: 'Estilo de peças premium',
  tile_deluxe_title: 'Estilo de peças de luxo',
  tile_featured_title: 'Estilo por tempo limitado',
  mystery_box_tooltip_description_tileset: '%1$s: com o bastante, as peças “%2$s” são suas.',
  tile_letter_default_letter: 'A',
};
